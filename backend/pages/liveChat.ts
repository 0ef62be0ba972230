/*
 * Builds a chat page whose answers come from a script in the browser, so no message reaches the
 * back end. The server's part is the greeting: `liveChat` takes the session that the app hands
 * over in the address, and `nameOf` looks up its user.
 */
import { fromBase64 } from '#/utils/base64';
import type { BackendState } from '../state';
import { escape, layout } from './html';

/**
 * The order of `answers` matters: the first match wins, so "pay for data" gets the bill answer,
 * and the catch-all must stay last. Blank input returns early, as it would match nothing.
 * `textContent` keeps a typed message from being read as markup.
 */
const script = `
const talk = document.querySelector('main');
const say = (text, mine) => {
  const line = document.createElement('p');
  line.textContent = text;
  if (mine) line.className = 'mine';
  talk.append(line);
  line.scrollIntoView();
};
const answers = [
  [/bill|pay/i, 'You can see and pay your bill in the Top-up tab.'],
  [/data|internet/i, 'The self-care home shows what is left on each line.'],
  [/./, 'In a real build, the support answers here.'],
];
document.querySelector('form').onsubmit = (event) => {
  event.preventDefault();
  const { text } = event.target.elements;
  const asked = text.value.trim();
  if (!asked) return;
  say(asked, true);
  text.value = '';
  setTimeout(() => say(answers.find(([about]) => about.test(asked))[1]), 500);
};
window.app = { update: { token: (value) => { window.app.knows = value; } } };
`;

/**
 * These rules come after the shared ones in the page, so at equal weight they win: `flex: none`
 * stops the form from growing.
 */
const style = `
main { flex: 1; display: flex; flex-direction: column; align-items: flex-start; gap: 12px }
main p { max-width: 85%; padding: 10px 14px; border-radius: 16px; background: #eef1f6 }
main .mine { align-self: flex-end; background: #2356d5; color: #fff }
form { flex: none; flex-direction: row }
form input { flex: 1; width: 0; height: 52px; padding: 0 16px; border: 1px solid #e3e8ee;
  border-radius: 12px; font: inherit }
form button { padding: 0 20px; background: #2356d5; color: #fff }
`;

/** Returns the user's first name from the session that the app has sent, if there is one. */
function nameOf(state: BackendState, handed: string | null) {
  // A parameter that is missing or isn't encoded JSON throws here, and the page then greets
  // without a name.
  try {
    const { token } = JSON.parse(fromBase64(handed ?? '')) as { token: string };
    // An unknown token is no error: the lookup gives `undefined`.
    return state.sessions.get(token)?.person.user.firstName;
  } catch {
    return undefined;
  }
}

/** Returns the page of the live chat. */
export function liveChat(state: BackendState, url: URL) {
  const name = nameOf(state, url.searchParams.get('bsparams'));
  return layout(
    `<style>${style}</style>
<main><p>Hi${name ? ` ${escape(name)}` : ''}, I am Mira. How can I help you?</p></main>
<form>
  <input name="text" aria-label="Message" placeholder="Type a message" autocomplete="off">
  <button>Send</button>
</form>`,
    200,
    'Mira',
    script,
  );
}
