import type { SubscriberLine } from '#/api/dashboardApi';
import { addQuota } from './balances';
import { findPack, type Pack } from '../data/dataPacks';
import type { AddOn, Person } from '../records';
import type { State } from '../state';

/** Puts a pack on a line, however it was paid for, and keeps who has bought it. */
export function addPack(
  { state, person }: { state: State; person?: Person },
  line: SubscriberLine,
  { code, gigabytes }: Pick<Pack, 'code' | 'gigabytes'>,
  amount: number,
) {
  addQuota(line, { data: gigabytes });
  if (!person) return;
  const msisdn = String(line.msisdn);
  state.addOns.unshift({
    person,
    msisdn,
    code,
    megabytes: gigabytes * 1024,
    amount,
    at: new Date(),
  });
}

/** What somebody has bought for their own line before the stand-in began; the newest first. */
export const earlierAddOns = (person: Person): AddOn[] =>
  [
    { code: 'GMR3', daysAgo: 4 },
    { code: 'ADDK5', daysAgo: 19 },
    { code: 'ADDK1', daysAgo: 48 },
  ].map(({ code, daysAgo }) => {
    const { gigabytes, price } = findPack('POSTPAID', code)!;
    return {
      person,
      msisdn: person.lines[0]!,
      code,
      megabytes: gigabytes * 1024,
      amount: Number(price),
      at: new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000),
    };
  });
