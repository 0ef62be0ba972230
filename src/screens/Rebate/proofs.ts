import type { RebateRegistrationRequest } from '#/api/rebateApi';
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

export type Pictures = Partial<Record<Slot, RebatePickedImage>>;

interface Registration {
  ic_no?: string;
  msisdn?: string;
  state?: string;
  pictures: Pictures;
}

/** The names of the pictures in the error about missing ones. */
export const nameOf = { ...slots, selfie_image: 'Your selfie' } as const;

/** Returns the names of the missing fields, in the order of the form. */
export function missingProofs({ msisdn, state, pictures }: Registration) {
  const needed = [
    ['Msisdn', msisdn],
    ['State', state],
    ...slotNames.map((slot) => [nameOf[slot], pictures[slot]] as const),
  ] as const;
  return needed.filter(([, value]) => !value).map(([name]) => name);
}

/** Returns the request for a complete form. */
export const requestOf = ({
  ic_no,
  msisdn,
  state,
  pictures,
}: Registration): RebateRegistrationRequest => ({
  ic_no,
  front_image: pictures.front_image?.data ?? '',
  back_image: pictures.back_image?.data ?? '',
  selfie_image: pictures.selfie_image?.data ?? '',
  msisdn: msisdn ?? '',
  state: state ?? '',
});

/** Whether the picture is used for another slot already. One picture can't show both sides of a card. */
export const isElsewhere = (pictures: Pictures, slot: Slot, data: string) =>
  slotNames.some((other) => other !== slot && pictures[other]?.data === data);
