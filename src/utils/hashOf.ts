interface Place {
  hash?: string;
  token?: string;
}

/**
 * Returns the hash that a one-time code is checked against. Services put it into the answer, or into the answer's
 * `data` or `otp`, under one of two names.
 */
export const hashOf = ({ data, otp, ...answer }: Place & { data?: Place; otp?: Place }) =>
  [data, otp, answer].map((place) => place?.hash || place?.token).find(Boolean);
