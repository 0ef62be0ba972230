import type { BackendState } from '../state';
import { escape, layout, type Page } from './html';

/**
 * The test page in place of Google's or Apple's sign-in. It returns an identity token for the
 * chosen user, which only this back end accepts, in the format of the OpenID implicit flow.
 */
export async function identityProvider(
  state: BackendState,
  url: URL,
  body?: () => Promise<Buffer>,
): Promise<Page> {
  if (!body) {
    const emails = [...state.people.map(({ user }) => user.email), 'newcomer@example.com'];
    const choices = emails.map(
      (email, index) =>
        `<label><input type="radio" name="email" value="${escape(email)}" ${index ? '' : 'checked'}>${escape(email)}</label>`,
    );
    return layout(
      `<header><small>Test sign-in</small><h1>Who are you?</h1></header>
<form method="post">
  <fieldset>${choices.join('')}</fieldset>
  <button name="choice" value="pay">Continue</button>
  <button name="choice" value="cancel">Cancel</button>
</form>`,
      200,
      'Test sign-in',
    );
  }
  const form = new URLSearchParams((await body()).toString());
  const answer: Record<string, string> =
    form.get('choice') === 'cancel'
      ? { error: 'access_denied' }
      : { id_token: state.vouchFor(form.get('email') ?? '') };
  const sent = new URLSearchParams({ ...answer, state: url.searchParams.get('state') ?? '' });
  const Location = `${url.searchParams.get('redirect_uri')}#${sent}`;
  return { status: 303, headers: { Location, 'Cache-Control': 'no-store' }, body: '' };
}
