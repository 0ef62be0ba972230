import type { SimSerialRecord } from '#/api/ekycApi';
import { stringToDateTime } from '#/utils/dates';

/** What the steps of a SIM activation hand on to each other. It leaves the memory only for the service. */
export interface ActivationRecord {
  documentType?: 'ic' | 'icTentera' | 'icPr' | 'passport';
  fullName?: string;
  /** For an identity card it begins with the birth date. */
  idNumber?: string;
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

/** What a document says of its holder. */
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

/** The plan is for students; a family's never is. */
export const isStudentPack = (sim?: SimSerialRecord | null) =>
  !sim?.msisdnList?.length && /lectra/i.test(sim?.prodCode ?? '');

/** The birth date that an identity card's number begins with, as "YYYY-MM-DD"; a passport's has none. */
export function birthDate(idNumber = ''): string {
  const found = /^(\d{2})(\d{2})(\d{2})/.exec(idNumber.replace(/-/g, ''));
  if (!found) return '';
  const [, year, month, day] = found;
  const century = Number(year) <= 21 ? '20' : '19';
  const date = `${century}${year}-${month}-${day}`;
  return stringToDateTime(date, 'YYYY-MM-DD') ? date : '';
}

/** The holder as later steps show them: what the person has typed from the document. */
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
