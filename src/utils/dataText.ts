import type { Translate } from '#/i18n/i18n';

/** Formats an amount of data, given in MB: "500 MB", "1.50 GB". */
export function dataText(megabytes: unknown, translate: Translate) {
  const amount = Number(megabytes);
  if (!(amount > 0)) return `0 ${translate('MB')}`;
  return amount < 1024
    ? `${amount} ${translate('MB')}`
    : `${(amount / 1024).toFixed(2)} ${translate('GB')}`;
}
