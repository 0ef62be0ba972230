/** Shortens "5GB (4G) only" to "5GB (4G)", so that it fits on a card. */
function readQuota(entry: string, unit: string) {
  const [amount = '', qualifier] = entry.split(' ');
  return [amount.slice(0, -unit.length) + unit, qualifier].filter(Boolean).join(' ');
}

/**
 * Sorts what a welcome deal contains by kind. There can be several entries of data; of each other kind only
 * the last entry counts.
 */
export function quotasOf(counter: readonly string[] = []) {
  const quotas: { data: string[]; talk?: string; sms?: string; extra?: string } = { data: [] };
  for (const entry of counter) {
    const [amount = ''] = entry.split(' ');
    if (amount.includes('GB')) quotas.data.push(readQuota(entry, 'GB'));
    else if (amount.includes('Mins')) quotas.talk = readQuota(entry, 'Mins');
    else if (amount.includes('SMS')) quotas.sms = readQuota(entry, 'SMS');
    else quotas.extra = entry;
  }
  return quotas;
}
