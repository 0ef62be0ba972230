import { randomUUID } from 'node:crypto';

import type { Person } from '../records';
import { Refused } from '../refused';
import { simInHand } from '../services/ekyc';
import type { BackendState } from '../state';
import type { Page } from './html';

/** The pictures that users have uploaded, by key. */
const stored = new Map<string, { type: string; body: Buffer }>();

export const isStored = (key: string) => stored.has(key);

/** Returns the type of a picture by its first bytes. The type that the sender names is ignored. */
const typeOf = (body: Buffer) =>
  body.subarray(0, 3).equals(Buffer.from([0xff, 0xd8, 0xff]))
    ? 'image/jpeg'
    : body.subarray(1, 4).toString() === 'PNG'
      ? 'image/png'
      : undefined;

/** Returns the picture of a form, and the form's other fields. */
async function readForm(form: Buffer) {
  const boundary = form.subarray(2, form.indexOf('\r\n')).toString();
  const headers = { 'Content-Type': `multipart/form-data; boundary=${boundary}` };
  const parsed = await new Response(new Uint8Array(form), { headers }).formData().catch(() => null);
  const fields = new Map((parsed ?? []) as unknown as Iterable<[string, unknown]>);
  const file = fields.get('file');
  if (!(file instanceof File)) throw new Refused(400, 'The form has no file.');

  const body = Buffer.from(await file.arrayBuffer());
  const type = typeOf(body);
  if (!type) throw new Refused(415, 'Only JPEG and PNG pictures are kept.');
  return { fields, name: file.name, type, body };
}

const keptAs = (answer: object): Page => ({
  status: 201,
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify(answer),
});

/** Stores a user's picture. The key contains the user's id, so it can't replace another user's. */
export async function storePicture(person: Person, form: Buffer): Promise<Page> {
  const { name, type, body } = await readForm(form);
  const key = `avatars/${person.id}-${name.replace(/[^\w.-]/g, '')}`;
  stored.set(key, { type, body });
  return keptAs({ postResponse: { key } });
}

/** Records that a document was sent for a SIM card. The picture itself is not stored. */
export async function storeDocument(state: BackendState, form: Buffer): Promise<Page> {
  const { fields } = await readForm(form);
  const sim = simInHand(state, fields.get('iccid'));
  if (!sim) throw new Refused(403, 'Scan the SIM card first.');
  const key = randomUUID();
  sim.documents.add(key);
  return keptAs({ key });
}

export function storedPicture(key: string): Page | undefined {
  const picture = stored.get(decodeURIComponent(key));
  return picture && { headers: { 'Content-Type': picture.type }, body: picture.body };
}
