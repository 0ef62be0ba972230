import { randomUUID } from 'node:crypto';

import type { Call } from '../service';
import { isRecent, type BackendState } from '../state';
import { escape, layout, type Page } from './html';

interface Document {
  title: string;
  /** In RM. Shown largest on the page. */
  total: number;
  rows: [label: string, value: string][];
}

/**
 * Returns an address at which the phone's browser can open a bill or an invoice. The browser has no
 * session, so the address can't be guessed and works for only ten minutes.
 */
export function publishDocument({ state, origin }: Call, { title, total, rows }: Document) {
  const id = randomUUID();
  const lines = rows.map(([label, value]) => `<p><small>${label}</small>\n${escape(value)}</p>`);
  const head = `<header><small>${title}</small><h1>RM ${total.toFixed(2)}</h1></header>`;
  const page = layout(head + lines.join(''), 200, title);
  state.documents.set(id, { page, at: Date.now() });
  return `${origin}/document/${id}`;
}

export function readDocument(state: BackendState, id: string): Page {
  const found = state.documents.get(id);
  if (found && isRecent(found.at)) return found.page;
  const text = '<h1>Closed</h1><p>Please open this document from the app again.</p>';
  return layout(text, 404, 'Document');
}
