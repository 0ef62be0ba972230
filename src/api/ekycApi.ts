import { AppConfig } from '#/config/appConfig';
import { translateSent } from '#/i18n/i18n';
import { filePart } from '#/platform/filePart';
import { type ApiAnswer, noConnection, service, upload } from './client';
import { withoutNulls } from './withoutNulls';

type Answer<Data = unknown> = ApiAnswer & { data?: Data };

/** The SIM pack that a serial belongs to. */
export interface SimSerialRecord {
  /** The serial number itself. */
  idorder: string;
  /** Missing in a family pack, which has `msisdnList`. */
  msisdn?: string | null;
  /** `lineorder` "1" is the principal line. */
  msisdnList?: { msisdn: string; iccid: string; lineorder: string }[];
  /** The plan; "lectra" in it means the student plan. */
  prodCode?: string;
  prodType?: string;
  /** The system that the SIM card comes from. Cards from "ORVIASYS" can't be returned. */
  source?: string;
}

export interface Country {
  value: string;
  label: string;
}

/** Asks whether the SIM card may be activated for the holder of this document. */
export interface IdCheckRequest {
  iccid: string | null;
  id_number: string;
  id_type?: string;
}

/** What the service needs before it can check a user and their document. */
export interface EkycStartRequest {
  iccid: string | null;
  fullname: string | null;
  id_number: string | null;
  id_type: string | null;
  /** Only for a passport. */
  visa_type?: string;
  country: string | null;
  request_from: string;
  /** "2024-03-09 14:05:00" */
  request_time: string;
  msisdn: string | null;
  /** The address to which the onboarding page returns when it is done. */
  returnUrl: string;
}

/** Pictures are sent as the keys that their upload has returned. */
export interface ProfileRequest {
  onboarding_id: string | null;
  /** What the onboarding page has reported: 1 or 2. Null after a face match. */
  result: number | null;
  iccid: string | null;
  msisdn: string | null;
  email: string | null;
  mother_maiden_name: string | null;
  home_address: string | null;
  university_company_name: string | null;
  university_company_address: string | null;
  documents: string[];
}

export interface StudentForm {
  onboarding_id?: string;
  iccid?: string;
  email?: string;
  motherMaidenName?: string;
  studentId?: string;
  yearOfStudy?: string;
  selectedState?: string | number;
  selectedUniv?: string | number;
  stateName?: string;
  univName?: string;
}

export interface RefundRequest {
  bank_account: string;
  bank_account_name: string;
  email: string;
  full_name: string;
  iccid: string | null;
  /** The proof of payment, as the key that its upload has returned. */
  image: string;
  phone_number: string;
  plan_info: string | null;
  /** "2024-03-09" */
  transaction_date: string | null;
  transaction_id: string | null;
}

export interface EkycLogRecord {
  activationStatus: false;
  ekycStatus: false;
  message: unknown;
}

export interface EkycSdkLogRecord {
  response: { iccid?: string; event: unknown; api: 'Finish Face Recognition' };
}

export interface StudentState {
  idstate: string | number;
  statename: string;
}

export interface University {
  idiptas: string | number;
  iptasname: string;
}

/** A SIM card can be activated without a sign-in. */
export interface EkycService {
  checkSimSerial(request: { iccid: string }): Promise<Answer<SimSerialRecord>>;
  getCountries(): Promise<Answer<Country[]>>;
  getPlanSetting(request: { prodCode?: string }): Promise<Answer>;
  /** `eligible` is false for a user who may have a line, but not with this plan. */
  checkIdWithPlan(request: IdCheckRequest): Promise<Answer<{ eligible: boolean }>>;
  startEkycProcess(
    request: EkycStartRequest,
  ): Promise<Answer<{ onboarding_url: string; onboarding_id: string }>>;
  createProfile(request: ProfileRequest): Promise<Answer>;
  activateStudentSim(request: StudentForm): Promise<Answer>;
  storeLog(request: EkycLogRecord): Promise<Answer>;
  storeSdkLog(request: EkycSdkLogRecord): Promise<Answer>;
  requestRefund(request: RefundRequest): Promise<Answer>;
  getStudentStates(): Promise<Answer<StudentState[]>>;
  getUniversities(request: { idstate: string | number }): Promise<Answer<University[]>>;
}

const { baseUrl } = AppConfig.ekyc;

const clean = withoutNulls();

/**
 * The status and the record of an answer may be in its `data`, or beside its message. Returns them beside the message.
 * The message may be the key of a text. It is translated, so that users read their own language.
 */
export function readAnswer(sent: unknown): unknown {
  const outer = clean(sent) as Answer<Answer> | undefined;
  const inner = outer?.status === undefined ? outer?.data : undefined;
  const answer = inner?.status === undefined ? outer : { ...outer, ...inner, data: inner.data };
  // An empty answer counts as a lost one. The request then keeps its key, so that it can be repeated safely.
  if (!Object.keys(answer ?? {}).length) throw noConnection();
  const message = answer?.message;
  return typeof message === 'string' ? { ...answer, message: translateSent(message) } : answer;
}

export const ekycApi = service<EkycService>('ekyc', baseUrl, 'nobody', readAnswer);

/**
 * Uploads a picture for the activation of a SIM card. No sign-in is needed: the serial
 * number gives the right to do so.
 */
export async function uploadDocument(
  { uri, name, type = 'image/jpeg' }: { uri: string; name: string; type?: string },
  iccid: string,
): Promise<string> {
  const form = new FormData();
  form.append('iccid', iccid);
  form.append('file', await filePart(uri, name, type));
  const isStored = (status: number) => status >= 200 && status < 300;
  const address = `${baseUrl}ekyc/documents`;
  const answer = await upload<{ key?: string }>(address, form, 'nobody', isStored);
  if (!answer?.key) throw new Error('No key');
  return answer.key;
}
