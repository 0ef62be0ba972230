import type { SubscriberLine } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { granted, Refusal } from '#/utils/answers';
import { refusalText } from '#/utils/messages';

/** Returns a line with its data subscription, which the answer to `findLine` may leave out. */
export async function findSubProfile(msisdn: string): Promise<SubscriberLine> {
  const answer = granted(await superAppApi.getSubscriberProfile({ msisdn }), 8030);
  if (answer.data?.data) return answer.data.data;
  throw new Refusal(refusalText(answer));
}
