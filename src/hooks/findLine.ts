import type { SubscriberLine } from '#/api/dashboardApi';
import { translate } from '#/i18n/i18n';
import { NotALine, readLine } from '#/store/readLine';
import { Refusal } from '#/utils/answers';

/**
 * Returns the line with this number, also when it belongs to another customer. When the service has answered, but with
 * no line, throws the text `otherwise`, or one that fits the answer.
 */
export async function findLine(msisdn: string, otherwise?: string): Promise<SubscriberLine> {
  return readLine(msisdn, 'anybody').catch((failure) => {
    if (!(failure instanceof Refusal)) throw failure;
    if (otherwise) throw new Refusal(otherwise);
    if (!(failure instanceof NotALine)) throw failure;
    throw new Refusal(
      failure.isFound
        ? translate('InvalidMobileNumber')
        : "Can't find subscription by given msisdn!",
    );
  });
}
