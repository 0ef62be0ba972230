import { dashboardApi, type SubscriberLine } from '#/api/dashboardApi';
import { translate } from '#/i18n/i18n';
import { Refusal } from '#/utils/answers';
import { refusalOf, refusalText } from '#/utils/messages';
import { hasCode, isYes } from '#/utils/values';

/**
 * Returns the line with this number, also when it belongs to another customer. When no line has it, throws
 * the text `otherwise`, or the service's own words if `otherwise` is null.
 */
export async function findLine(
  msisdn: string,
  otherwise: string | null = "Can't find subscription by given msisdn!",
): Promise<SubscriberLine> {
  const answer = await dashboardApi.TARVOGetProfileInfo({ msisdn });
  if (hasCode(answer?.message, 8031)) throw new Refusal(otherwise ?? refusalText(answer));
  if (!hasCode(answer?.message, 8030)) {
    throw new Refusal(refusalOf(answer) ?? translate('Error500'));
  }
  const line = answer.data?.data;
  if (!isYes(answer.data?.status) || !line) throw new Refusal(translate('InvalidMobileNumber'));
  return line;
}
