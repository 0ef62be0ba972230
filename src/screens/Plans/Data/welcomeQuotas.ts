/** "5GB (4G) only" is 5GB with the qualifier (4G); the rest says nothing that fits a card. */
function readQuota(entry: string, unit: string) {
  const [amount = '', qualifier] = entry.split(' ');
  return [amount.slice(0, -unit.length) + unit, qualifier].filter(Boolean).join(' ');
}

/** What a welcome deal brings, by kind: all of its data, and the last of what else there is. */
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
