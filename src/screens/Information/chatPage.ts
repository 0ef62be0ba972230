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
 * Whether a page belongs to the chat, whose domain comes with or without a scheme and a path. An address
 * can name the domain anywhere, so its host counts alone. Only the app's own back end, on a developer's
 * machine, may do without https.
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

/** The chat as it opens for somebody: whoever has signed in is known there, by the address and a script. */
export function chatFor(url: string, domain?: string, token?: string) {
  if (!token || !isChatPage(url, domain)) return { address: url, domain };
  const person = toBase64(JSON.stringify({ token }));
  return {
    address: `${url}&bsparams=${person}`,
    domain,
    // A form can lead to another site without a question, and the script runs there, too.
    script: `if (\`.\${location.hostname}\`.endsWith(${JSON.stringify(`.${hostOf(domain)}`)})) {
  window.app?.update?.token?.(${JSON.stringify(person)});
}`,
  };
}
