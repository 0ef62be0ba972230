import { AppConfig } from '#/config/appConfig';
import { toBase64 } from '#/utils/base64';

const read = (address: string, base?: string) => {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
};

const hostOf = (domain = '') =>
  read(/^\w+:\/\//.test(domain) ? domain : `https://${domain}`)?.hostname;

/**
 * Returns true for a page of the chat. `domain` may have a scheme and a path. Only the host of the address counts,
 * because any site can name the domain in its path or query. Only the app's own back end, on a developer's machine,
 * may use http.
 */
export function isChatPage(address: string, domain = '') {
  const page = read(address);
  const chat = hostOf(domain);
  const own = read(AppConfig.apiUrl, globalThis.location?.href);
  if (!page || !chat) return false;

  const isOwn = page.protocol === own?.protocol && page.hostname === own.hostname;
  const belongs = page.hostname === chat || page.hostname.endsWith(`.${chat}`);
  return belongs && (page.protocol === 'https:' || isOwn);
}

/** Returns the address of the chat. For a user who is signed in, the address and a script pass on the token. */
export function chatFor(url: string, domain?: string, token?: string) {
  if (!token || !isChatPage(url, domain)) return { address: url, domain };
  const person = toBase64(JSON.stringify({ token }));
  return {
    address: `${url}&bsparams=${person}`,
    domain,
    // The script also runs on another site to which a form leads, so it checks the host first.
    script: `if (\`.\${location.hostname}\`.endsWith(${JSON.stringify(`.${hostOf(domain)}`)})) {
  window.app?.update?.token?.(${JSON.stringify(person)});
}`,
  };
}
