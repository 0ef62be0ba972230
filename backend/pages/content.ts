/*
 * Builds the operator's text pages from fixed tables. `textPage` finds a page by its exact name,
 * while `sitePage` tests the path and query against patterns and otherwise makes up a page from
 * the path's last part. Both turn a title and paragraphs into markup for `layout`, and both return
 * `undefined` for a name or path that they don't cover.
 */
import { escape, layout } from './html';

/**
 * A `\n` inside a paragraph shows as a line break, because the shared styles set `white-space:
 * pre-line` on `p`.
 */
const pages: Record<string, [title: string, ...paragraphs: string[]]> = {
  FaqUnauth: [
    'Frequently asked questions',
    'How do I pay my bill?\nOpen the Top-up tab, choose the line and the amount, and pay by card, online banking or e-wallet.',
    'Where do I see what is left on my line?\nThe self-care home shows each line with its balances.',
  ],
  TnCUnauth: [
    'Terms & Conditions',
    'These terms apply to the TARVO KESTREL app and to the events that are announced in it.',
    'A payment takes part in an event when it reaches the amount that the event names while the event runs.',
    'A payment that was made cannot be taken back in the app. The care line helps with wrong payments.',
  ],
  PrivacyPoliciesUnauth: [
    'Privacy policy',
    'We use your data to run your lines, your payments and your rewards, and for nothing else without your consent.',
  ],
  ContactUsUnauth: ['Contact us', 'Our care line is open every day from 8 am to 10 pm.'],
};

/** Returns one of the operator's texts as a web page. */
export function textPage(name: string) {
  // `Object.hasOwn` keeps out inherited names: `constructor` would otherwise yield a function,
  // which can't be destructured as an array. An unknown name gives the empty array, so `title` is
  // undefined.
  const [title, ...paragraphs] = (Object.hasOwn(pages, name) && pages[name]) || [];
  if (!title) return undefined;
  return layout(
    `<h2>${title}</h2>${paragraphs.map((text) => `<p>${text}</p>`).join('')}`,
    200,
    title,
  );
}

/** The texts of other web sites, by a part of their address. */
const sites: [address: RegExp, title: string, ...paragraphs: string[]][] = [
  [
    /^\/courier\/|tracking_my/,
    'Where your parcel is',
    'Today, 9.40 am\nWith the courier, on the way to you.',
    'Yesterday, 6.15 pm\nLeft the sorting centre in Shah Alam.',
    'Yesterday, 11.02 am\nHanded over by the merchant.',
  ],
  [
    /tnc|tandc|terms/i,
    'Terms & Conditions',
    'By going on you agree to what is written here. Please read it to the end.',
    'The offer holds as long as it is shown in the app. It cannot be exchanged for money.',
    'We keep what you tell us only for as long as we need it.',
  ],
  [
    /faq/i,
    'Frequently asked questions',
    'How long does it take?\nMost things are done within an hour.',
    'Whom can I ask?\nOur care line is open every day from 8 am to 10 pm.',
  ],
  [
    /about/,
    'About us',
    'We connect people, shops and whole families, from the first call in the morning to the last.',
  ],
  [
    /location/,
    'Where it works',
    'At every TARVO centre and at most dealers. Ask for it at the counter, with your identity card.',
  ],
];

/**
 * Makes a title from the last part of a path: `/site/new-sim_card/` gives "New sim card". The
 * filter drops the empty part after a closing slash.
 */
const inWords = (path: string) => {
  const words = (path.split('/').filter(Boolean).at(-1) ?? '').replace(/[-_]+/g, ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
};

/** Returns a page of the operator's other sites. It shows its address, which the app must get right. */
export function sitePage({ pathname, search }: URL) {
  // The name must be followed by a slash or the end, so `/market` and `/market/x` pass but
  // `/marketing` doesn't.
  if (!/^\/(webview|site|market|courier|callback)(\/|$)/.test(pathname)) return undefined;
  const address = pathname + search;
  // The first matching pattern wins, so `/courier/faq` shows the parcel page. The query counts
  // too. The fallback starts with `undefined` to fill the place of the pattern.
  const [, title, ...paragraphs] = sites.find(([part]) => part.test(address)) ?? [
    undefined,
    inWords(pathname),
    'In a real build, a page of the operator shows here.',
  ];
  const text = paragraphs.map((paragraph) => `<p>${escape(paragraph)}</p>`).join('');
  return layout(`<h2>${escape(title)}</h2>${text}<small>${escape(address)}</small>`, 200, 'TARVO');
}
