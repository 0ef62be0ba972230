import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';

import { readInside } from './files';

const clips = join(__dirname, '../clips');

/**
 * Sends the video `/clips/<name>`: as MP4 to Apple's player, which can't play WebM, and as WebM to
 * all others, because some browsers can't play MP4. Players request it in ranges. Apple's player
 * accepts it only in ranges.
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
