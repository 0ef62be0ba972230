import { readUncertainLines } from '#/store/lines';
import { isTurnedDown, Unconfirmed } from '#/utils/answers';

const isRecord = (answer: unknown) =>
  typeof answer === 'object' &&
  answer !== null &&
  !Array.isArray(answer) &&
  Object.keys(answer).length > 0;

/**
 * Returns the answer to a request that changes something: money, points, a plan. When the answer is lost,
 * empty or a proxy's page, the change may have been made or not. Then the user is told exactly that, and
 * `readAgain` reads the changed data anew.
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
  throw Object.assign(new Unconfirmed(text), { readAgain });
}
