import type { ActivationRecord } from '#/store/activation';

/** Returns the key of the label for a document's number. */
export function numberLabel(documentType: ActivationRecord['documentType']) {
  if (documentType === 'passport') return 'PassportNumber';
  const isOwnKind = documentType === 'icTentera' || documentType === 'icPr';
  return isOwnKind ? 'IDNumber' : 'NricNumber';
}
