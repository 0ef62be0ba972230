import type { RequestFailure } from '#/api/client';
import { readUncertainLines } from '#/store/lines';
import { Unconfirmed } from '#/utils/answers';

/** The service has read the request and turned it down, so nothing was carried out. */
const isTurnedDown = (failure: unknown) => {
  const status = (failure as RequestFailure | undefined)?.response?.status;
  return status !== undefined && status >= 400 && status < 500 && status !== 408;
};

const isRecord = (answer: unknown) =>
  typeof answer === 'object' &&
  answer !== null &&
  !Array.isArray(answer) &&
  Object.keys(answer).length > 0;

/**
 * The answer to a request that changes something: money, points, a plan. One that is lost, empty or a
 * proxy's page says nothing of what was done, so the person is told just that, and then what the request
 * was about is read again.
 */
export async function confirmed<Answer>(
  request: Promise<Answer>,
  readAgain: () => unknown = readUncertainLines,
  text?: string,
): Promise<Answer> {
  const answer = await request.catch((failure: unknown) => {
    if (isTurnedDown(failure)) throw failure;
    return undefined;
  });
  if (isRecord(answer)) return answer as Answer;
  throw new Unconfirmed(text, readAgain);
}
