import type { ActivationRecord } from '#/store/activation';

/** What the number of a document is called. */
export function numberLabel(documentType: ActivationRecord['documentType']) {
  if (documentType === 'passport') return 'PassportNumber';
  const isOwnKind = documentType === 'icTentera' || documentType === 'icPr';
  return isOwnKind ? 'ID Number' : 'NricNumber';
}
