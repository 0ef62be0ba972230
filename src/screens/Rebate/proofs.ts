import type { RebateRegistrationRequest } from '#/api/rebateApi';
import type { Translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';

export interface RebatePickedImage {
  uri: string;
  /** As Base64. */
  data: string;
}

/** The pictures that a registration needs: their fields in the request, with the keys of their labels. */
export const slots = {
  front_image: 'IcFrontImage',
  back_image: 'IcBackImage',
  selfie_image: 'FaceImageLabel',
} as const satisfies Record<string, TextKey>;
export type Slot = keyof typeof slots;
export const slotNames = Object.keys(slots) as Slot[];

export type Registration = { msisdn?: string; state?: string } & Partial<
  Record<Slot, RebatePickedImage>
>;

/** The names of the fields in the errors about missing ones. */
const names = {
  msisdn: 'Msisdn',
  state: 'State',
  ...slots,
  selfie_image: { words: 'Your selfie' },
} as const;

/** Returns an error for each missing field, in the order of the form. */
export function missingProofs(form: Registration, translate: Translate) {
  const found: Partial<Record<keyof Registration, string>> = {};
  for (const field of Object.keys(names) as (keyof Registration)[]) {
    if (!form[field]) found[field] = translate('RequiredField', { field: translate(names[field]) });
  }
  return found;
}

/** Returns the request for a complete form. */
export const requestOf = (form: Registration, ic_no?: string): RebateRegistrationRequest => ({
  ic_no,
  front_image: form.front_image?.data ?? '',
  back_image: form.back_image?.data ?? '',
  selfie_image: form.selfie_image?.data ?? '',
  msisdn: form.msisdn ?? '',
  state: form.state ?? '',
});

/** Whether the picture is used for another slot already. One picture can't show both sides of a card. */
export const isElsewhere = (form: Registration, slot: Slot, data: string) =>
  slotNames.some((other) => other !== slot && form[other]?.data === data);
