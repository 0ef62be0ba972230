import { Refused } from './service';
import type { Page } from './pages';
import type { Person } from './state';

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

/** Keeps the file of a form under a name that no other person's picture can have. */
export async function storePicture(person: Person, form: Buffer): Promise<Page> {
  const boundary = form.subarray(2, form.indexOf('\r\n')).toString();
  const headers = { 'Content-Type': `multipart/form-data; boundary=${boundary}` };
  const parsed = await new Response(new Uint8Array(form), { headers }).formData().catch(() => null);
  const file = parsed && new Map(parsed as unknown as Iterable<[string, unknown]>).get('file');
  if (!(file instanceof File)) throw new Refused(400, 'The form has no file.');

  const body = Buffer.from(await file.arrayBuffer());
  const type = typeOf(body);
  if (!type) throw new Refused(415, 'Only JPEG and PNG pictures are kept.');
  const key = `avatars/${person.id}-${file.name.replace(/[^\w.-]/g, '')}`;
  stored.set(key, { type, body });
  return {
    status: 201,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ postResponse: { key } }),
  };
}

export function storedPicture(key: string): Page | undefined {
  const picture = stored.get(decodeURIComponent(key));
  return picture && { headers: { 'Content-Type': picture.type }, body: picture.body };
}
