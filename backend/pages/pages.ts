/*
 * Routes a request to the builder of its page. `findPage` tries the paths from top to bottom and
 * returns the first answer, which may be `undefined` when a builder finds nothing. `body` is a
 * function, so the request's content is read only by a branch that needs it.
 */
import { join } from 'node:path';

import { AppConstants } from '#/config/appConstants';
import { gamePage } from '../sales/games';
import type { Call } from '../service';
import { verifyEmail } from '../services/profile';
import { campaignForm } from './campaignForm';
import { textPage, sitePage } from './content';
import { readDocument } from './documents';
import { readInside } from './files';
import { gateway, instalmentWindow } from './gateway';
import type { Page } from './html';
import { identityProvider } from './identityProvider';
import { liveChat } from './liveChat';
import { onboarding } from './onboarding';
import { storeDocument, storedPicture, storePicture } from './uploads';

const pictures = join(__dirname, '../pictures');
const bucket = `/${AppConstants.s3Credentials.bucket}/`;

/** Returns what is not a service function: pictures, content pages, the payment gateway. */
export async function findPage(
  call: Call,
  method: string,
  url: URL,
  body: () => Promise<Buffer>,
): Promise<Page | undefined> {
  if (method === 'GET' && url.pathname.startsWith(bucket)) {
    // The key stays percent-encoded, because `readInside` and `storedPicture` each decode it
    // themselves.
    const key = url.pathname.slice(bucket.length);
    // iOS requests pictures without the suffix.
    const picture =
      (await readInside(pictures, key)) ?? (await readInside(pictures, `${key}.webp`));
    // Uploaded pictures come last, so a file in the folder wins over an upload with the same key.
    if (!picture) return storedPicture(key);
    return { headers: { 'Content-Type': picture.type }, body: picture.body };
  }
  if (url.pathname === '/payment') {
    // The builder tells its two steps apart by `body`: without it, an undecided order shows the
    // form, and with it, the sent choice is decided. The identity and onboarding pages work the
    // same way.
    return gateway(call.state, url, method === 'POST' ? body : undefined);
  }
  if (method === 'GET' && url.pathname.startsWith('/document/')) {
    // 10 is the length of `/document/`, so only the id remains. The 9 for `/content/` below works
    // alike.
    return readDocument(call.state, url.pathname.slice(10));
  }
  if (method === 'POST' && url.pathname === '/payment/PaymentWindowResponsive.jsp') {
    return instalmentWindow(body);
  }
  if (url.pathname.startsWith('/content/')) return textPage(url.pathname.slice(9));
  if (url.pathname === '/campaign-form') return campaignForm();
  if (url.pathname.startsWith('/game')) {
    return gamePage(call.state, url, method === 'POST' ? body : undefined);
  }
  if (method === 'GET' && url.pathname === '/chat') return liveChat(call.state, url);
  if (url.pathname === '/identity') {
    return identityProvider(call.state, url, method === 'POST' ? body : undefined);
  }
  if (url.pathname === '/onboarding') {
    return onboarding(call.state, url, method === 'POST' ? body : undefined);
  }
  if (method === 'POST' && url.pathname === '/ekyc/documents') {
    return storeDocument(call.state, await body());
  }
  if (method === 'POST' && url.pathname === '/upload') {
    return storePicture(call.person, await body());
  }
  if (method === 'GET' && url.pathname === '/verify-email') {
    return verifyEmail(url.searchParams.get('link'));
  }
  // This must stay last, as it answers whole groups of paths with a general page.
  return method === 'GET' ? sitePage(url) : undefined;
}
