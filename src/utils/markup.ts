import { Parser } from 'htmlparser2';

import { outsideAddress } from './pageUrl';

/** How some words look, and where a tap on them leads. */
interface Look {
  bold?: boolean;
  italic?: boolean;
  link?: string;
}
const looks = ['bold', 'italic', 'link'] as const;

export interface Paragraph {
  spans: (Look & { text: string })[];
  heading: boolean;
  /** In how many lists the paragraph is, and the marker in front of it there. */
  depth: number;
  marker?: string;
}

export interface MarkupPicture {
  picture: string;
  label?: string;
  link?: string;
}

/** Tags whose content is not meant for readers. */
const silent = /^(head|title|script|style|template|iframe|noscript|svg|select|textarea)$/;
/** Tags inside a paragraph. Any other tag begins a new one. */
const inline =
  /^(a|abbr|b|big|br|cite|code|del|em|font|i|ins|mark|q|s|small|span|strong|sub|sup|td|th|u)$/;
const heading = /^h[1-6]$/;
const bold = /^(b|strong|th|h[1-6])$/;
const italic = /^(i|em)$/;
const list = /^[uo]l$/;

/** Accepts the address of a picture, or its key in the object storage. Other schemes are refused. */
const isPicture = (source = '') =>
  /^(https?:|data:image\/)/i.test(source) || /^[^:]+$/.test(source);

/**
 * Reads a text with HTML markup: paragraphs with their emphasis, lists, links and pictures. Everything else
 * is left out, above all scripts and styles.
 */
export function parseMarkup(html: string): (Paragraph | MarkupPicture)[] {
  const blocks: (Paragraph | MarkupPicture)[] = [];
  const open: { name: string; link?: string }[] = [];
  /** The number of the next item, for each list around the current place. NaN in a list without numbers. */
  const numbers: number[] = [];
  let spans: Paragraph['spans'] = [];
  let marker: string | undefined;

  const within = (names: RegExp) => open.some(({ name }) => names.test(name));
  const linkAround = () => open.findLast(({ link }) => link)?.link;

  const endParagraph = () => {
    while (spans.length && !spans.at(-1)!.text.trim()) spans.pop();
    const last = spans.at(-1);
    if (last) {
      last.text = last.text.trimEnd();
      blocks.push({ spans, heading: within(heading), depth: numbers.length, marker });
      marker = undefined;
    }
    spans = [];
  };

  const write = (words: string) => {
    const last = spans.at(-1);
    // Drop a blank at the start of a line, and a second blank after another.
    const text = !last || /\s$/.test(last.text) ? words.replace(/^ /, '') : words;
    if (!text || (!last && !text.trim()) || within(silent)) return;
    const look: Look = { bold: within(bold), italic: within(italic), link: linkAround() };
    if (last && looks.every((part) => last[part] === look[part])) last.text += text;
    else spans.push({ text, ...look });
  };

  const parser = new Parser({
    onopentag(name, { href = '', src = '', alt, start = '1' }) {
      if (!inline.test(name)) endParagraph();
      if (name === 'br') write('\n');
      if (list.test(name)) numbers.push(name === 'ol' ? Number(start) : NaN);
      if (name === 'li') {
        const number = numbers.pop();
        if (number !== undefined) numbers.push(number + 1);
        marker = number ? `${number}.` : '•';
      }
      if (name === 'img' && isPicture(src) && !within(silent)) {
        blocks.push({ picture: src, label: alt, link: linkAround() });
      }
      const leadsOn = name === 'a' && !href.startsWith('#');
      open.push({ name, link: leadsOn ? outsideAddress(href) : undefined });
    },
    ontext: (text) => write(text.replace(/[ \t\r\n\f]+/g, ' ')),
    onclosetag(name) {
      if (name === 'td' || name === 'th') write(' ');
      if (!inline.test(name)) endParagraph();
      if (name === 'li') marker = undefined;
      if (list.test(name)) numbers.pop();
      open.pop();
    },
  });
  parser.end(html);
  endParagraph();
  return blocks;
}
