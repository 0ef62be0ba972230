import { selfcareApi, type UpsellCampaign } from '#/api/selfcareApi';
import { hasCode, isYes } from '#/utils/values';

export async function readCampaign(): Promise<UpsellCampaign | undefined> {
  const { code, status, data } = await selfcareApi.getUpsellCampaign({});
  return hasCode(code, 21015) && isYes(status) ? data?.[0] : undefined;
}

/**
 * Whether the campaign's dialog shows before this payment. A campaign for one kind of payment shows only there,
 * a campaign for several kinds at every payment.
 */
export function invites(
  { amount: least, transaction_type }: UpsellCampaign,
  action: number,
  amount: number,
) {
  const actions = [transaction_type ?? []].flat();
  return amount >= least && (actions.length > 1 || actions[0] === action);
}
