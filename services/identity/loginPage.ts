import { knownCustomers } from '@services/seed/customers';

const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const STYLE = `
  :root { color-scheme: light; font-family: Figtree, "Helvetica Neue", "Hiragino Sans", sans-serif; color: #1f2022; }
  * { box-sizing: border-box; }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; padding: 24px; background: #f3f2ef; }
  main { width: min(380px, 100%); }
  svg { display: block; width: 56px; margin: 0 auto 28px; }
  h1 { font: 500 26px/1.2 Gelasio, Georgia, serif; text-align: center; margin: 0 0 8px; }
  p { margin: 0 0 28px; text-align: center; font-size: 14px; line-height: 1.5; color: #6d675f; }
  label { display: block; font-size: 12px; letter-spacing: .4px; margin-bottom: 6px; }
  input { width: 100%; height: 48px; padding: 0 14px; font: inherit; font-size: 16px; border: 1px solid #cfc9bf; border-radius: 4px; background: #fff; }
  input:focus { outline: 2px solid #1f2022; outline-offset: -1px; border-color: transparent; }
  button { font: inherit; cursor: pointer; }
  .go { width: 100%; height: 48px; margin-top: 14px; border: 0; border-radius: 4px; background: #1f2022; color: #fff; font-size: 13px; font-weight: 600; letter-spacing: 1px; text-transform: uppercase; }
  .known { display: flex; flex-wrap: wrap; gap: 8px; justify-content: center; margin-top: 28px; padding-top: 24px; border-top: 1px solid #ddd8cf; }
  .known button { height: 34px; padding: 0 14px; border: 1px solid #cfc9bf; border-radius: 17px; background: none; font-size: 13px; }
`;

const MARK =
  '<svg viewBox="0 0 56 40" fill="#1f2022" aria-hidden="true"><path d="M6 22a22 22 0 0 1 44 0ZM3 25h50v3H3ZM9 31h38v2.6H9ZM16 36.4h24v2.4H16Z"/></svg>';

const page = (title: string, content: string) => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title><style>${STYLE}</style></head>
<body><main>${MARK}${content}</main></body></html>`;

/** Signing in takes an e-mail address and nothing else; the known shoppers are a press away. */
export const loginPage = (action: string, email: string) =>
  page(
    'Sign in to Corla',
    `<h1>Welcome back</h1><p>Sign in or create an account with your email.</p>
<form method="post" action="${escapeHtml(action)}">
  <label for="email">Email</label>
  <input id="email" name="email" type="email" autocomplete="email" required value="${escapeHtml(email)}">
  <button class="go">Continue</button>
</form>
<form class="known" method="post" action="${escapeHtml(action)}">${knownCustomers
      .map(
        (customer) =>
          `<button name="email" value="${escapeHtml(customer.email)}">${escapeHtml(customer.firstName || 'Someone new')}</button>`,
      )
      .join('')}</form>`,
  );

export const messagePage = (title: string, message: string) =>
  page(escapeHtml(title), `<h1>${escapeHtml(title)}</h1><p>${escapeHtml(message)}</p>`);

/** A browser cannot open the app's own scheme from a frame; the page tells whoever shows it where to go. */
export const handOverPage = (address: string) =>
  page(
    'Back to the app',
    `<h1>Signed in</h1><p>Back to the app.</p><script>parent.postMessage({ type: 'redirect', url: ${JSON.stringify(address).replaceAll('<', '\\u003c')} }, '*')</script>`,
  );
