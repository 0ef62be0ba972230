import type { RebateRegistrationRequest } from '#/api/rebateApi';
import type { TextKey } from '#/i18n/types';

export interface RebatePickedImage {
  uri: string;
  /** As Base64. */
  data: string;
}

/** The pictures that a registration needs, by the field of the request that takes them. */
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

/** What a picture is called where it is missing. */
export const nameOf = { ...slots, selfie_image: 'Your selfie' } as const;

/** The names of what is still missing, in the order of the form. */
export function missingProofs({ msisdn, state, pictures }: Registration) {
  const needed = [
    ['Msisdn', msisdn],
    ['State', state],
    ...slotNames.map((slot) => [nameOf[slot], pictures[slot]] as const),
  ] as const;
  return needed.filter(([, value]) => !value).map(([name]) => name);
}

/** What goes to the service once nothing is missing. */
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

/** The same picture can't show the front of a card and its back. */
export const isElsewhere = (pictures: Pictures, slot: Slot, data: string) =>
  slotNames.some((other) => other !== slot && pictures[other]?.data === data);
