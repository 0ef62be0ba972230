import { randomUUID } from 'node:crypto';

import type { ApiAnswer } from '#/api/client';
import type { EkycService } from '#/api/ekycApi';
import type { TextKey } from '#/i18n/types';
import { birthDate } from '#/store/activation';
import { prepaidLine } from '../data/people';
import { blacklisted, countries, type SimCard, universities } from '../data/simPacks';
import { leadsBack } from '../sales/orders';
import type { Call, Implementation } from '../service';
import type { BackendState } from '../state';

const mostIdChecks = 5;
const mostLines = 5;
const oldestStudent = 30;

/** This service answers with text keys. The app shows the texts in the user's language. */
const refused = (message: TextKey): ApiAnswer => ({ status: false, message });
const granted = (message: TextKey): ApiAnswer => ({ status: true, message });

const digitsOf = (idNumber: unknown) => String(idNumber ?? '').replace(/[-\s]/g, '');
const isForStudents = ({ pack }: SimCard) => /lectra/i.test(pack.prodCode ?? '');

/** Returns a SIM card whose serial has been checked and that is not active yet. */
export function simInHand(state: BackendState, iccid: unknown): SimCard | undefined {
  const sim = state.sims.get(String(iccid));
  return sim?.isHeld && !sim.isActive ? sim : undefined;
}

/** Returns a SIM card that can still be activated. One that was refunded can't. */
function newSim(state: BackendState, iccid: unknown) {
  const sim = simInHand(state, iccid);
  return sim?.refundedTo ? undefined : sim;
}

const linesOf = (state: BackendState, idNumber: string) =>
  [...state.lines.values()].filter(({ subscriberId }) => digitsOf(subscriberId) === idNumber);

/** Returns the reason if this identity card can't have another line. */
function bar(state: BackendState, idNumber: string): TextKey | undefined {
  if (blacklisted.includes(idNumber)) return 'JpnBlacklist';
  return linesOf(state, idNumber).length >= mostLines ? 'MaximumNumberReached' : undefined;
}

/** Activates a SIM card. The user who has other lines with this identity card gets the new lines. */
function activate(state: BackendState, sim: SimCard, name: string, idNumber: string) {
  const { msisdn, msisdnList = [] } = sim.pack;
  const numbers = msisdn ? [msisdn] : msisdnList.map((entry) => entry.msisdn);
  const known = linesOf(state, idNumber).map((line) => String(line.msisdn));
  const owner = state.people.find(({ lines }) => lines.some((line) => known.includes(line)));
  for (const number of numbers) {
    const line = prepaidLine({ msisdn: number, name, DA: 0, MA: 5, wallet: 0, subscribed: false });
    state.lines.set(number, { ...line, subscriberId: idNumber });
    owner?.lines.push(number);
  }
  sim.isActive = true;
}

/** The functions, which answer as the app reads them. `sentByEkyc` puts their answers into the service's form. */
export const ekycService: Implementation<EkycService> = {
  checkSimSerial({ state }, { iccid }) {
    const sim = state.sims.get(String(iccid).trim());
    if (!sim || sim.refundedTo) return refused('InvalidSerialNumber');
    if (sim.isActive) return refused('NumberActivated');
    sim.isHeld = true;
    return { status: true, data: sim.pack };
  },

  getCountries: () => ({ status: true, data: countries }),
  getPlanSetting: (_, { prodCode }) => ({ status: true, data: { prodCode, mostLines } }),

  /** Works only with a new SIM card, and a few times, because the answer tells facts about a person. */
  checkIdWithPlan({ state }, { iccid, id_number }) {
    const sim = newSim(state, iccid);
    if (!sim) return refused('IncompleteActivationDetails');
    if (sim.idChecks >= mostIdChecks) return refused('ReachedMaxScan');
    sim.idChecks += 1;
    const idNumber = digitsOf(id_number);
    if (!idNumber) return refused('JpnInvalidICNumber');
    const barred = bar(state, idNumber);
    if (barred) return refused(barred);
    const born = birthDate(idNumber).slice(0, 4);
    const isYoung = !born || new Date().getFullYear() - Number(born) <= oldestStudent;
    return { status: true, data: { eligible: !isForStudents(sim) || isYoung } };
  },

  startEkycProcess(call, { iccid, fullname, id_number, id_type, visa_type, returnUrl }) {
    const { state, origin } = call;
    if (state.sims.get(String(iccid))?.isActive) return refused('NumberActivated');
    const isComplete = fullname && id_number && id_type && (id_type !== 'passport' || visa_type);
    if (!newSim(state, iccid) || !isComplete) return refused('IncompleteActivationDetails');
    if (!leadsBack(call, returnUrl)) {
      return { status: false, message: 'The return address is not valid.' };
    }
    const idNumber = digitsOf(id_number);
    const barred = bar(state, idNumber);
    if (barred) return refused(barred);
    const id = randomUUID();
    state.onboardings.set(id, { iccid: iccid!, name: fullname, idNumber, returnUrl });
    const onboarding_url = `${origin}/onboarding?run=${id}`;
    return { status: true, data: { onboarding_url, onboarding_id: id } };
  },

  /** Uses the recorded result of the identity check. A repeated request gets the same answer. */
  createProfile({ state }, { onboarding_id, iccid, email, mother_maiden_name, documents }) {
    const run = state.onboardings.get(String(onboarding_id));
    const sim = state.sims.get(String(iccid));
    if (!run || !sim || run.iccid !== iccid) return refused('IncompleteActivationDetails');
    if (run.isCarriedOut) return granted('ActivationMessage3');
    if (!newSim(state, iccid)) return refused('NumberActivated');
    if (run.outcome !== 'passed') return refused('ActivationFail');
    const isComplete =
      email && mother_maiden_name && documents.every((key) => sim.documents.has(key));
    if (!isComplete) return refused('IncompleteActivationDetails');
    run.isCarriedOut = true;
    if (!isForStudents(sim)) activate(state, sim, run.name, run.idNumber);
    return granted('ActivationMessage3');
  },

  activateStudentSim({ state }, { onboarding_id, iccid }) {
    const run = state.onboardings.get(String(onboarding_id));
    const sim = state.sims.get(String(iccid));
    if (!run?.isCarriedOut || !sim || run.iccid !== iccid || !isForStudents(sim)) {
      return refused('IncompleteActivationDetails');
    }
    if (!sim.isActive) activate(state, sim, run.name, run.idNumber);
    return granted('ActivatedSuccessfully');
  },

  storeLog: () => ({ status: true }),
  storeSdkLog: () => ({ status: true }),

  /** Refunds a pack once. A repeated request for the same bank account gets the same answer. */
  requestRefund({ state }, { iccid, image, bank_account, bank_account_name, full_name }) {
    if (!iccid) return refused('EmptySerialNo');
    const sim = simInHand(state, iccid);
    if (!sim || sim.pack.source === 'ORVIASYS') return refused('InvalidSerialNumber');
    if (!sim.documents.has(image)) return refused('ProofOfPaymentRequired');
    if (!bank_account || !bank_account_name || !full_name) return refused('IncompleteDetails');
    sim.refundedTo ??= bank_account;
    if (sim.refundedTo !== bank_account) return refused('InvalidSerialNumber');
    return granted('RefundSubmitSuccess');
  },

  getStudentStates: () => ({
    status: true,
    data: universities.map(({ idstate, statename }) => ({ idstate, statename })),
  }),

  getUniversities(_, { idstate }) {
    const { names = [] } = universities.find((state) => state.idstate === Number(idstate)) ?? {};
    const data = names.map((iptasname, at) => ({ idiptas: Number(idstate) * 100 + at, iptasname }));
    return { status: true, data };
  },
};

type Run = (call: Call, request: unknown) => ApiAnswer | Promise<ApiAnswer>;

/** The service itself. It puts the status and the record of each answer into `data`. */
export const sentByEkyc = Object.fromEntries(
  Object.entries(ekycService as unknown as Record<string, Run>).map(([name, run]) => [
    name,
    async (call: Call, request: unknown) => {
      const { message, ...data } = await run(call, request);
      return { message, data };
    },
  ]),
);
