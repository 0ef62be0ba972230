import { readUncertainLines } from '#/store/lines';
import { isTurnedDown, Unconfirmed } from '#/utils/answers';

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
