import type { BackendState } from '../state';
import { layout, type Page } from './html';

/** The test page in place of the site that compares pictures of a document and a face. */
export async function onboarding(
  state: BackendState,
  url: URL,
  body?: () => Promise<Buffer>,
): Promise<Page> {
  const run = state.onboardings.get(url.searchParams.get('run') ?? '');
  if (!run) return layout('<h1>Nothing to verify</h1><p>Please start again in the app.</p>', 404);
  if (url.searchParams.has('result')) return layout('<h1>Thank you</h1>', 200, 'Verify identity');
  if (!body) {
    return layout(
      `<header><small>Test identity check</small><h1>Is it you?</h1></header>
<p>The real site takes pictures of the document and of the face here.</p>
<form method="post">
  <fieldset></fieldset>
  <button name="choice" value="pay">Passed</button>
  <button name="choice" value="cancel">Not passed</button>
</form>`,
      200,
      'Verify identity',
    );
  }
  const form = new URLSearchParams((await body()).toString());
  run.outcome ??= form.get('choice') === 'pay' ? 'passed' : 'not passed';
  const result = run.outcome === 'passed' ? '1' : '2';
  // The site ends on a page of its own. A browser can read only pages beside the app, so it is led back to one.
  const back = new URL(run.returnUrl);
  const end = back.origin === url.origin ? url : new URL(back.pathname, back);
  end.searchParams.set('result', result);
  return { status: 303, headers: { Location: end.href }, body: '' };
}
