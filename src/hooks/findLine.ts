import { dashboardApi, type SubscriberLine } from '#/api/dashboardApi';
import { translate } from '#/i18n/i18n';
import { withType } from '#/store/lines';
import { Refusal } from '#/utils/answers';
import { refusalText } from '#/utils/messages';
import { hasCode, isYes } from '#/utils/values';

/**
 * Returns the line with this number, also when it belongs to another customer. When no line has it, throws
 * the text `otherwise`, or the service's own words if `otherwise` is null.
 */
export async function findLine(msisdn: string, otherwise?: string | null): Promise<SubscriberLine> {
  const answer = await dashboardApi.TARVOGetProfileInfo({ msisdn });
  // The codes differ between services, but a line with a good status is always found.
  const { status, data: line } = answer.data ?? {};
  if (isYes(status) && line) return withType(line);
  const isRead = hasCode(answer.message, 8030);
  const isUnknown = hasCode(answer.message, 8031);
  if (otherwise && (isRead || isUnknown)) throw new Refusal(otherwise);
  if (isRead) throw new Refusal(translate('InvalidMobileNumber'));
  if (isUnknown && otherwise === undefined) {
    throw new Refusal("Can't find subscription by given msisdn!");
  }
  throw new Refusal(refusalText(answer));
}
