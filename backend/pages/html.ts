/**
 * Gives the page builders a common result type, a way to escape text and a frame with shared
 * styles. A builder passes its markup to `layout`, which returns a `Page` with status, headers and
 * body. `layout` inserts content, title and script as they are, so the caller must escape whatever
 * comes from a request or a user. The content policy blocks everything except inline styles, and
 * allows scripts only if the caller passes one.
 */
export interface Page {
  status?: number;
  headers?: Record<string, string>;
  body: string | Buffer;
}

/**
 * Null and undefined become an empty text. Quotes are replaced as well, so the result also fits
 * inside a quoted attribute: `"` becomes `&#34;`.
 */
export const escape = (text: unknown) =>
  String(text ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/** Allows a page's own scripts, and the scripts that the app runs in the page. */
const scripts = "; script-src 'unsafe-inline' 'unsafe-eval'";

/** Returns a web page with the styles that all pages share. */
export const layout = (
  content: string,
  status = 200,
  title = 'Secure payment',
  script = '',
): Page => ({
  status,
  headers: {
    'Content-Type': 'text/html; charset=utf-8',
    'Content-Security-Policy': `default-src 'none'; style-src 'unsafe-inline'${script && scripts}`,
    'Cache-Control': 'no-store',
  },
  body: `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  * { box-sizing: border-box; margin: 0 }
  body { min-height: 100vh; max-width: 480px; margin: auto; padding: 24px 16px; display: flex;
    flex-direction: column; gap: 24px; background: #fff; color: #16202b;
    font: 16px/1.4 Roboto, system-ui, sans-serif }
  small, legend { color: #5d6b7a; font-size: 14px }
  h1 { font-size: 36px; line-height: 1.2 }
  p { white-space: pre-line; overflow-wrap: anywhere }
  form { flex: 1; display: flex; flex-direction: column; gap: 12px }
  fieldset { flex: 1; border: 0; padding: 0 }
  label { display: flex; align-items: center; gap: 12px; min-height: 56px; margin-top: 8px;
    padding: 0 16px; border: 1px solid #e3e8ee; border-radius: 12px }
  label:has(:checked) { border-color: #2356d5; background: #e6edfc }
  input { width: 20px; height: 20px; accent-color: #2356d5 }
  button { min-height: 52px; border: 0; border-radius: 12px; font: 700 16px Roboto, sans-serif }
  [value=pay] { background: #2356d5; color: #fff }
  [value=cancel] { background: #eef1f6; color: #16202b }
</style>
${content}${script && `<script>${script}</script>`}`,
});
