import type { SimSerialRecord } from '#/api/ekycApi';
import { stringToDateTime } from '#/utils/dates';

/**
 * The data that the steps of a SIM activation pass on. It is kept in memory only, and sent only to the
 * service.
 */
export interface ActivationRecord {
  documentType?: 'ic' | 'icTentera' | 'icPr' | 'passport';
  fullName?: string;
  /** The number of an identity card begins with the birth date. */
  idNumber?: string;
  /**
   * Whether the SIM card may be activated for this number. Without a `refusal`, the plan is not for this person. With
   * `isLost`, the service has not checked the number. Missing while the check runs.
   */
  idCheck?: { passed: boolean; refusal?: string; isLost?: boolean };
  selectedCountry?: { value?: string | number; label: string };
  selectedVisaType?: 'employee' | 'student' | 'tourist';
  emailAddress?: string;
  motherMaidenName?: string;
  homeAddress?: string | null;
  universityCompanyName?: string | null;
  universityCompanyAddress?: string | null;

  // The student's form
  studentId?: string;
  yearOfStudy?: string;
  stateName?: string;
  univName?: string;
  selectedState?: string | number;
  selectedUniv?: string | number;

  image?: PickedFile[];
  ocr?: { error: string; counter: number; result: OcrResult };
  onBoardingID?: string;
  faceRecognition?: { counter: number; result?: unknown };
}

export interface PickedFile {
  name: string;
  path: string;
  type?: string;
  uri: string;
  size?: number;
}

/** The proof of payment for a refund. */
export type RefundAttachment = PickedFile;

/** What is printed on a document about its holder. */
export interface OcrResult {
  mFrontName?: string;
  /** "YYYY-MM-DD" */
  mDateOfBirth?: string;
  mDocumentNumber?: string;
  mDocumentType?: string;
  mNationality?: string;
  mArmyNumber?: string;
  mAddress?: string;
  mPostCode?: string;
  mCity?: string;
  mState?: string;
  mProvince?: string;
}

/** Whether the SIM card has the student plan. A family pack never has it. */
export const isStudentPack = (sim?: SimSerialRecord | null) =>
  !sim?.msisdnList?.length && /lectra/i.test(sim?.prodCode ?? '');

/** Returns the birth date at the start of an identity card's number, as "YYYY-MM-DD". Empty for a passport. */
export function birthDate(idNumber = ''): string {
  const found = /^(\d{2})(\d{2})(\d{2})/.exec(idNumber.replace(/-/g, ''));
  if (!found) return '';
  const [, year, month, day] = found;
  const century = Number(year) <= 21 ? '20' : '19';
  const date = `${century}${year}-${month}-${day}`;
  return stringToDateTime(date, 'YYYY-MM-DD') ? date : '';
}

/** The holder's data for the later steps, as the user has typed it from the document. */
export const identityOf = ({ fullName, idNumber, documentType }: ActivationRecord) => ({
  error: '',
  counter: 1,
  result: {
    mDateOfBirth: birthDate(idNumber),
    mDocumentNumber: idNumber,
    mDocumentType: documentType,
    mFrontName: fullName,
  },
});
