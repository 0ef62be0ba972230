/*
 * Checks that a type is recognised from content alone, including a signature that starts at the
 * fifth byte.
 */
import { fileTypeOf } from './fileType';

/**
 * Each character used below has a code under 256, so it becomes exactly one byte.
 */
const bytes = (text: string) => Uint8Array.from(text, (character) => character.charCodeAt(0));

test.each([
  ['\xff\xd8\xff\xe0..JFIF', 'image/jpeg'],
  ['\x89PNG\r\n\x1a\n....', 'image/png'],
  ['....ftypheic....', 'image/heic'],
  ['<html><script>', 'text/html'],
  ['short</html>', 'text/html'],
  ['plain text', undefined],
  ['', undefined],
])('%j is %s', (start, mime) => {
  expect(fileTypeOf(bytes(start))?.mime).toBe(mime);
});
