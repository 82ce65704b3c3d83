import { readFileSync } from 'node:fs';
import path from 'node:path';

/* The style of the web pages that outside services show inside the app, such as the login page. */

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const FONTS = path.join(__dirname, '..', '..', 'public', 'fonts');

/** Embeds the app's fonts, because the pages come from hosts that do not have them. */
const fontFace = (family: string, face: string, weight: number) =>
  `@font-face { font-family: ${family}; font-weight: ${weight}; src: url(data:font/woff2;base64,${readFileSync(path.join(FONTS, `${face}-${weight}.woff2`), 'base64')}) }`;

const STYLE = `
  ${fontFace('Figtree', 'figtree', 400)}
  ${fontFace('Figtree', 'figtree', 700)}
  ${fontFace('Gelasio', 'gelasio', 400)}
  :root { color-scheme: light; font-family: Figtree, "Helvetica Neue", "Hiragino Sans", sans-serif; color: #1f2022; }
  * { box-sizing: border-box; }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 24px; background: #f3f2ef; }
  main { width: min(380px, 100%); }
  .mark { display: block; width: 56px; margin: 0 auto 28px; }
  h1 { font: 400 26px/1.2 Gelasio, Georgia, serif; text-align: center; margin: 0 0 8px; }
  p { margin: 0 0 28px; text-align: center; font-size: 14px; line-height: 1.5; color: #6d675f; }
  button { font: inherit; cursor: pointer; }
  .go { width: 100%; height: 48px; margin-top: 14px; border: 0; border-radius: 4px; background: #1f2022; color: #fff; font-size: 13px; font-weight: 600; letter-spacing: 1px; text-transform: uppercase; }
`;

/**
 * Makes a web page in a browser's frame behave as in a phone's web view. The frame's name contains the scripts that the
 * app injects. The page sends its URL to the parent window, and requests permission before it follows a link.
 */
const SCRIPT = `
if (parent !== window) {
  const send = (message) => parent.postMessage(message, '*');
  const run = (script) => script && new Function(script)();
  const { scriptAfterLoad, scriptBeforeContent } = JSON.parse(name || '{}');
  window.ReactNativeWebView = { postMessage: (text) => send(String(text)) };
  send({ type: 'page', url: location.href });
  run(scriptBeforeContent);
  addEventListener('load', () => run(scriptAfterLoad));
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    send({ type: 'request', url: link.href });
  });
}`;

const MARK =
  '<svg class="mark" viewBox="0 0 56 40" fill="#1f2022" aria-hidden="true"><path d="M6 22a22 22 0 0 1 44 0ZM3 25h50v3H3ZM9 31h38v2.6H9ZM16 36.4h24v2.4H16Z"/></svg>';

type Options = { style?: string; language?: string };

export const page = (title: string, content: string, { style = '', language = 'en' }: Options = {}) =>
  `<!doctype html>
<html lang="${language}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${escapeHtml(title)}</title><style>${STYLE}${style}</style><script>{${SCRIPT}}</script></head>
<body><main>${MARK}${content}</main></body></html>`;

/** A script that sends a message to the parent window, which cannot see into the frame. */
export const postToParent = (message: object) =>
  `<script>parent.postMessage(${JSON.stringify(message).replaceAll('<', '\\u003c')}, '*')</script>`;
