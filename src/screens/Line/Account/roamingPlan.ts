import type { ApiAnswer } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import { lineApi } from '#/api/lineApi';
import { isYes } from '#/utils/values';

export interface RoamingPlan {
  /** Prepaid: the line has a day of data abroad. Postpaid: it gets each day automatically. */
  on: boolean;
  expires?: string;
}

/** Throws when the answer has no status: it must not show as "off" to a user who pays for each day. */
function said<Answer extends ApiAnswer>(answer: Answer) {
  if (answer.status === undefined) throw new Error();
  return answer;
}

export async function readRoaming({ msisdn, userType }: SubscriberLine): Promise<RoamingPlan> {
  if (userType !== 'PREPAID') {
    const { status, data } = said(await lineApi.dataRoamingQueryStatus({ msisdn }));
    return { on: isYes(status) && data?.roamStatus === 'onroam' };
  }
  const { status, data } = said(await lineApi.dataRoamingEnquiry({ msisdn }));
  return isYes(status)
    ? { on: true, expires: data?.RoamingExpiration }
    : { on: isYes(data?.status) };
}
