import type { ApiAnswer } from '#/api/client';
import type { SubscriberLine } from '#/api/dashboardApi';
import { lineApi } from '#/api/lineApi';
import { isYes } from '#/utils/values';

export interface RoamingPlan {
  /** A prepaid line has a day of data abroad; a postpaid one gets each day by itself. */
  on: boolean;
  expires?: string;
}

/** Somebody who pays by the day must not be told "off" by an answer that says nothing. */
function said<Answer extends ApiAnswer>(answer: Answer) {
  if (answer.status === undefined) throw new Error();
  return answer;
}

export async function readRoaming({ msisdn, userType }: SubscriberLine): Promise<RoamingPlan> {
  const line = { msisdn: String(msisdn) };
  if (userType !== 'PREPAID') {
    const { status, data } = said(await lineApi.dataRoamingQueryStatus(line));
    return { on: isYes(status) && data?.roamStatus === 'onroam' };
  }
  const { status, data } = said(await lineApi.dataRoamingEnquiry(line));
  return isYes(status)
    ? { on: true, expires: data?.RoamingExpiration }
    : { on: isYes(data?.status) };
}
