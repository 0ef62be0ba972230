/*
 * Updates the signed-in user's own profile and confirms mail addresses through links. Each method
 * works on the person of the call and, where it returns the user, hands back the same object that
 * it changed. A verification request stores a random link together with the address of that
 * moment, and opening the link later looks both up again. The links live in the memory of this
 * module, so a restart makes the ones already sent useless.
 */
import { randomUUID } from 'node:crypto';

import type { ProfileService } from '#/api/profileApi';
import { layout } from '../pages/html';
import { isStored } from '../pages/uploads';
import type { Person } from '../records';
import type { Implementation } from '../service';

/** The links in verification mails, each with the user and the address that it confirms. */
const links = new Map<string, { person: Person; email?: string }>();

/**
 * A letter first, then up to 59 letters, spaces or listed signs, so 60 characters at most. "Tan
 * A/L Raj" passes, "3Tan" doesn't.
 */
const name = /^[\p{L}][\p{L} .'’/@-]{0,59}$/u;

export const profileService: Implementation<ProfileService> = {
  userUpdateProfile({ person }, { userId: _, ...answers }) {
    const firstName = answers.firstName.trim();
    const lastName = answers.lastName.trim();
    // Both names are checked before anything is written, so one bad name leaves the whole profile
    // unchanged.
    if (!name.test(firstName) || !name.test(lastName)) return { errors: [{ msg: 'name' }] };
    // Naming the fields keeps other properties of the request from being copied onto the user.
    const { ageGroup, gender, maritalStatus, educationLevel, race } = answers;
    const given = { ageGroup, gender, maritalStatus, educationLevel, race };
    // Unanswered questions are dropped, because Object.assign would otherwise overwrite earlier
    // answers with undefined.
    const sent = Object.entries(given).filter(([, value]) => value !== undefined);
    Object.assign(person.user, { firstName, lastName }, Object.fromEntries(sent));
    return { message: 7076, user: person.user };
  },

  userUpdateProfileImage({ person }, { profileImage }) {
    const key = profileImage.replace('%2F', '/');
    // The hyphen after the id matters: without it, person 1 would also match the pictures of
    // person 12.
    const isOwn = key.startsWith(`avatars/${person.id}-`) && isStored(key);
    if (!isOwn) return { errors: [{ msg: 'image' }] };
    person.user.profileImage = profileImage;
    return { message: 7091, user: person.user };
  },

  removeProfileImage({ person }) {
    person.user.profileImage = '';
    return { message: 7092, user: person.user };
  },

  emailVerificationRequest({ state, person, origin }) {
    const { email } = person.user;
    if (!email) return { message: 7000 };
    const link = randomUUID();
    links.set(link, { person, email });
    state.send(email, `Confirm your address: ${origin}/verify-email?link=${link}`);
    return { message: 7073 };
  },

  updateEmailVerification({ person }) {
    person.user.emailVerificationPopup = false;
    return { message: 7073 };
  },
};

/** Confirms an address and returns the page for the link in a verification mail. */
export function verifyEmail(link: string | null) {
  const { person, email } = links.get(link ?? '') ?? {};
  // An unknown link yields no person. A link also stops working once the user's address differs
  // from the one it was sent to.
  if (!person || person.user.email !== email) {
    return layout('<h1>This link no longer works</h1><p>Ask for a new one in the app.</p>', 404);
  }
  person.user.emailVerified = 0;
  return layout('<h1>Thank you</h1><p>Your address is confirmed. Go back to the app.</p>');
}
