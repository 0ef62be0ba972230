import { readFile } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
};

/** Returns a file, or `undefined` if it is missing or outside the folder. */
export async function readInside(folder: string, path: string) {
  const file = normalize(join(folder, decodeURIComponent(path)));
  if (!file.startsWith(normalize(folder) + sep)) return undefined;
  const body = await readFile(file).catch(() => undefined);
  return body && { body, type: types[extname(file)] ?? 'application/octet-stream' };
}

/** Serves a file of the app's web build. Returns `false` if there is no such file. */
export async function serveFile(response: ServerResponse, path: string, app?: string) {
  const file = app && (await readInside(app, path === '/' ? 'index.html' : path));
  if (!file) return false;
  response.writeHead(200, { 'Content-Type': file.type }).end(file.body);
  return true;
}
