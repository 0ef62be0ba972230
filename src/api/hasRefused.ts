/**
 * Whether a service has read a request and refused it, by the HTTP status of its answer. After any other failure, also
 * a time-out (408), the request may have been carried out.
 */
export const hasRefused = (status = 0) => status >= 400 && status < 500 && status !== 408;
