/** The bundler turns a font file into a number. */
declare module '*.woff2' {
  const font: number;
  export default font;
}
