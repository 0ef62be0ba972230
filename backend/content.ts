import { escape, layout } from './html';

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

/** The operator's own texts, as web pages. */
export function contentPage(name: string) {
  const [title, ...paragraphs] = (Object.hasOwn(pages, name) && pages[name]) || [];
  if (!title) return undefined;
  return layout(
    `<h2>${title}</h2>${paragraphs.map((text) => `<p>${text}</p>`).join('')}`,
    200,
    title,
  );
}

/** The operator's other web sites. What the app must get right is their address and the language. */
export function sitePage({ pathname, search }: URL) {
  if (!/^\/(webview|site|market|courier|callback)(\/|$)/.test(pathname)) return undefined;
  const text = 'In a real build, a page of the operator shows here.';
  return layout(`<h2>${escape(pathname + search)}</h2><p>${text}</p>`, 200, 'TARVO');
}
