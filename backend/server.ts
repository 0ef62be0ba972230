import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import { contacts } from './contacts';
import { serveClip } from './pages/clips';
import { serveFile } from './pages/files';
import { findPage } from './pages/pages';
import { fetchMessages, sendMessage } from './push';
import { Refused } from './refused';
import { Call } from './service';
import { findFunction } from './services';
import { BackendState } from './state';

interface Options {
  port?: number;
  /** A folder with the app's web build, served at "/". */
  app?: string;
}

const largestBody = 8 * 1024 * 1024;

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > largestBody) throw new Refused(413, 'The request is too large.');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

async function parse(request: IncomingMessage): Promise<unknown> {
  const body = await readBody(request);
  const isJson = request.headers['content-type']?.startsWith('application/json');
  if (body.length && !isJson) throw new Refused(415, 'The request is not marked as JSON.');
  try {
    return body.length ? JSON.parse(body.toString()) : undefined;
  } catch {
    throw new Refused(400, 'The request is not JSON.');
  }
}

function json(response: ServerResponse, status: number, body: unknown) {
  response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(body));
}

/** Starts the stand-in for the operator's services. */
export async function startBackend({ port = 4000, app }: Options = {}) {
  const state = new BackendState();
  const answers = new Map<string, Promise<unknown>>();

  /**
   * Runs a request once per key. A repeated request gets, or waits for, the first answer. A refused token is no answer: the
   * app sends the same request again when the token is valid.
   */
  function once({ headers, url }: IncomingMessage, run: () => Promise<unknown>) {
    const key = headers['idempotency-key'];
    if (!key) return run();
    const name = [headers.authorization, url, key].join(' ');
    const answer = answers.get(name) ?? run();
    answers.set(name, answer);
    return answer.catch((failure: unknown) => {
      if (failure instanceof Refused && failure.status === 401) answers.delete(name);
      throw failure;
    });
  }

  async function answer(request: IncomingMessage, response: ServerResponse) {
    const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
    const token = /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1];
    const called = request.method === 'POST' ? findFunction(url.pathname) : undefined;
    const call = new Call(state, token, url.origin, called?.signedOnTo);

    if (called) {
      const body = await parse(request);
      const asked = called.named ? { ...(body as object), ...called.named } : body;
      return json(response, 200, await once(request, async () => called.run(call, asked)));
    }
    if (request.method === 'GET' && url.pathname === '/outbox') {
      return json(response, 200, state.outbox);
    }
    if (request.method === 'GET' && url.pathname === '/contacts') {
      return json(response, 200, contacts);
    }
    if (request.method === 'POST' && url.pathname === '/push') {
      return json(response, 200, sendMessage(call, (await parse(request)) as object));
    }
    if (request.method === 'GET' && url.pathname.startsWith('/push/')) {
      return json(response, 200, fetchMessages(call, url.pathname.slice(6)));
    }
    if (url.pathname.startsWith('/clips/') && (await serveClip(request, response, url.pathname)))
      return;
    const shown = await findPage(call, request.method ?? 'GET', url, () => readBody(request));
    if (shown) {
      return response.writeHead(shown.status ?? 200, shown.headers).end(shown.body);
    }
    if (request.method === 'GET' && (await serveFile(response, url.pathname, app))) return;
    throw new Refused(404, 'Not found');
  }

  const server = createServer((request, response) => {
    response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
    response.setHeader(
      'Access-Control-Allow-Headers',
      'Authorization, Content-Type, Idempotency-Key',
    );
    response.setHeader('Access-Control-Max-Age', '600');
    if (request.method === 'OPTIONS') return void response.writeHead(204).end();

    answer(request, response).catch((error: unknown) => {
      if (error instanceof Refused) return json(response, error.status, error.answer);
      console.error(error);
      json(response, 500, {});
    });
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, resolve);
  });

  return {
    port: (server.address() as AddressInfo).port,
    state,
    close() {
      server.closeAllConnections();
      return new Promise((resolve) => server.close(resolve));
    },
  };
}
