/** The bundler turns a font file into a number that stands for it. */
declare module '*.woff2' {
  const font: number;
  export default font;
}
