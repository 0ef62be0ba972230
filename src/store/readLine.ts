import type { ApiAnswer } from '#/api/client';
import { dashboardApi, type SubscriberInfo, type SubscriberLine } from '#/api/dashboardApi';
import { superAppApi } from '#/api/superAppApi';
import { Refusal } from '#/utils/answers';
import { refusalText } from '#/utils/messages';
import { hasCode, isNo, yesOrNo } from '#/utils/values';
import { sessionToken } from './store';

interface Source {
  ask: (msisdn: string) => Promise<unknown>;
  /** What stays of the known record when the answer doesn't have it. */
  keeps?: (known: SubscriberLine) => Partial<SubscriberLine>;
  /** What a line has of these values when the answer leaves them out. */
  otherwise?: SubscriberInfo;
}

/** The services that tell about one line. Only `details` always has the data subscription, if there is one. */
const sources = {
  /** The whole record of one of the user's lines. */
  profile: {
    ask: (msisdn) => superAppApi.TARVOGetProfileInfoBulk({ msisdn }),
    keeps: ({ DataBalance, SubscriberInfo }) => ({
      DataBalance,
      SubscriberInfo: { wallet: SubscriberInfo?.wallet },
    }),
  },
  /** The e-wallet, the points and the family. The rest may be missing. */
  account: {
    ask: (msisdn) => superAppApi.getSubscriberProfile({ msisdn }),
    keeps: (known) => known,
    otherwise: { wallet: 0 },
  },
  details: {
    ask: (msisdn) => dashboardApi.TARVOSubProfileQuery({ access_token: sessionToken(), msisdn }),
    keeps: (known) => ({ ...known, DataBalance: null }),
  },
  /** Any line, also that of another customer. */
  anybody: { ask: (msisdn) => dashboardApi.TARVOGetProfileInfo({ msisdn }) },
} satisfies Record<string, Source>;

export type LineSource = keyof typeof sources;

/** The number is no line of the operator. */
export class NotALine extends Refusal {
  constructor(
    text: string,
    /** The service has found the number, but no line. */
    readonly isFound: boolean,
  ) {
    super(text);
  }
}

/** Goes down through `data` and lists of one to the record of the line, in whichever form it comes. */
function lineIn(answer: unknown): SubscriberLine | undefined {
  const [value] = [answer].flat() as [Record<string, unknown> | undefined];
  if (typeof value !== 'object' || isNo(value?.status)) return undefined;
  const isLine = ['SubscriberInfo', 'userType', 'addInfo'].some((name) => name in value);
  return isLine ? (value as unknown as SubscriberLine) : lineIn(value.data);
}

const asText = (value: unknown) => (value == null ? undefined : String(value));

/** Services write the same thing in several ways. Everything else in the app can rely on these ones. */
function inOneForm(line: SubscriberLine, msisdn: string): SubscriberLine {
  const { isFamily, addInfo, SeasonPass: pass } = line;
  const userType = (line.userType ?? addInfo?.plan) === 'PREPAID' ? 'PREPAID' : 'POSTPAID';
  return {
    ...line,
    // The number that was asked for, because the service may write it in another way.
    msisdn: String(msisdn),
    userType,
    addInfo: { plan: userType, ...addInfo },
    isFamily: yesOrNo(isFamily),
    ...(pass && {
      SeasonPass: {
        data: asText(pass.data),
        minutes: asText(pass.minutes),
        SMS: asText(pass.SMS),
      },
    }),
  };
}

/**
 * Reads one line. `known` returns what is known of it when the answer comes, and the answer completes that. Throws
 * `NotALine` for a number that is no line of the operator. Every other refusal is a failure.
 */
export async function readLine(
  msisdn: string,
  from: LineSource,
  known: () => SubscriberLine | undefined = () => undefined,
): Promise<SubscriberLine> {
  const { ask, keeps, otherwise }: Source = sources[from];
  const answer = (await ask(msisdn)) as ApiAnswer & { msisdn?: unknown };
  const line = lineIn(answer);
  if (line) {
    const earlier = known();
    const kept = earlier && keeps?.(earlier);
    const SubscriberInfo = { ...kept?.SubscriberInfo, ...otherwise, ...line.SubscriberInfo };
    return inOneForm({ ...kept, ...line, SubscriberInfo }, msisdn);
  }
  const { code, message, status, msisdn: number } = answer;
  const isFound = hasCode(message, 8030);
  // The third form has no code: it is the entry of the number itself, with the status false.
  const isNone = hasCode(message, 8031) || hasCode(code, 24232) || (!!number && isNo(status));
  const text = refusalText(answer);
  throw isFound || isNone ? new NotALine(text, isFound) : new Refusal(text);
}
