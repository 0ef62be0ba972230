import type { SubscriberLine } from '#/api/dashboardApi';
import type { Pack } from '../data/dataPacks';
import type { Person } from '../records';
import type { BackendState } from '../state';
import { addQuota } from './balances';

/** Adds a pack to a line and records who bought it. The payment is made elsewhere. */
export function addPack(
  { state, person }: { state: BackendState; person?: Person },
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
