import JsBarcode from 'jsbarcode';

export interface Bars {
  path: string;
  width: number;
  height: number;
}

interface Part {
  /** A "1" for each black module. */
  data: string;
  options: { height: number };
}

/**
 * Returns the bars of a code as a drawing, one unit for each module. Returns undefined when the symbology is unknown
 * or can't write the code.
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
