import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';

import { readInside } from './files';

const clips = join(__dirname, '../clips');

/**
 * Sends the video behind `/clips/<name>`: MP4 to Apple's player, which knows no WebM, and WebM to all others,
 * among them browsers without MP4. Players ask for it in ranges, and Apple's takes it in no other way.
 */
export async function serveClip(request: IncomingMessage, response: ServerResponse, path: string) {
  const form = /AppleCoreMedia|iPhone|iPad/.test(request.headers['user-agent'] ?? '')
    ? 'mp4'
    : 'webm';
  const file = await readInside(clips, `${path.replace('/clips/', '')}.${form}`);
  if (!file) return false;
  const { length } = file.body;
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const start = first ? Number(first) : last ? Math.max(0, length - Number(last)) : 0;
  const end = first && last ? Math.min(Number(last), length - 1) : length - 1;
  const headers = { 'Content-Type': `video/${form}`, 'Accept-Ranges': 'bytes' };

  if (start > end) {
    response.writeHead(416, { 'Content-Range': `bytes */${length}` }).end();
  } else if (first || last) {
    response
      .writeHead(206, {
        ...headers,
        'Content-Range': `bytes ${start}-${end}/${length}`,
        'Content-Length': end - start + 1,
      })
      .end(file.body.subarray(start, end + 1));
  } else {
    response.writeHead(200, { ...headers, 'Content-Length': length }).end(file.body);
  }
  return true;
}
