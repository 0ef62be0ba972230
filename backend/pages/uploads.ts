import { randomUUID } from 'node:crypto';

import type { Page } from './html';
import { Refused } from '../refused';
import { simInHand } from '../services/ekyc';
import type { Person } from '../records';
import type { BackendState } from '../state';

/** The pictures that people have uploaded, by their keys. */
const stored = new Map<string, { type: string; body: Buffer }>();

export const isStored = (key: string) => stored.has(key);

/** A picture is what it begins with, whatever its sender calls it. */
const typeOf = (body: Buffer) =>
  body.subarray(0, 3).equals(Buffer.from([0xff, 0xd8, 0xff]))
    ? 'image/jpeg'
    : body.subarray(1, 4).toString() === 'PNG'
      ? 'image/png'
      : undefined;

/** The picture of a form, and the fields beside it. */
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

/** Keeps the file of a form under a name that no other person's picture can have. */
export async function storePicture(person: Person, form: Buffer): Promise<Page> {
  const { name, type, body } = await readForm(form);
  const key = `avatars/${person.id}-${name.replace(/[^\w.-]/g, '')}`;
  stored.set(key, { type, body });
  return keptAs({ postResponse: { key } });
}

/** Notes that a document came for a SIM card. The picture itself is kept nowhere, and shown to nobody. */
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
