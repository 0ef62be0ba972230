import JsBarcode from 'jsbarcode';

export interface Bars {
  path: string;
  width: number;
  height: number;
}

interface Part {
  /** A one for each module that is black. */
  data: string;
  options: { height: number };
}

/**
 * The bars of a code as a drawing of one unit a module; nothing where the code can't be written in this
 * symbology, or nobody knows it.
 */
export function barsOf(
  value: string,
  format: string,
  height: number,
  flat: boolean,
): Bars | undefined {
  const drawn: { encodings?: Part[] } = {};
  try {
    JsBarcode(drawn, value, { format, height, flat, displayValue: false });
  } catch {
    return undefined;
  }
  let width = 0;
  let path = '';
  const parts = drawn.encodings ?? [];
  for (const { data, options } of parts) {
    for (const { 0: bar, index } of data.matchAll(/1+/g)) {
      path += `M${width + index} 0h${bar.length}v${options.height}h-${bar.length}z`;
    }
    width += data.length;
  }
  return path
    ? { path, width, height: Math.max(...parts.map(({ options }) => options.height)) }
    : undefined;
}
