import { escapeHtml, page, tellFrame } from '@services/core/page';
import { knownCustomers } from '@services/seed/customers';
import { type Text, text, toLanguage } from '@services/seed/text';

const STYLE = `
  label { display: block; font-size: 12px; letter-spacing: .4px; margin-bottom: 6px; }
  input { width: 100%; height: 48px; padding: 0 14px; font: inherit; font-size: 16px; border: 1px solid #cfc9bf; border-radius: 4px; background: #fff; }
  input:focus { outline: 2px solid #1f2022; outline-offset: -1px; border-color: transparent; }
  .known { display: flex; flex-wrap: wrap; gap: 8px; justify-content: center; margin-top: 28px; padding-top: 24px; border-top: 1px solid #ddd8cf; }
  .known button { height: 34px; padding: 0 14px; border: 1px solid #cfc9bf; border-radius: 17px; background: none; font-size: 13px; }
`;

const texts = {
  title: ['Sign in to Corla', 'Corlaにサインイン'],
  welcome: ['Welcome back', 'おかえりなさい'],
  how: ['Sign in or create an account with your email.', 'メールアドレスでサインインまたは新規登録'],
  email: ['Email', 'メールアドレス'],
  go: ['Continue', '続ける'],
  newcomer: ['Someone new', '新しいお客様'],
  signedIn: ['Signed in', 'サインインしました'],
  back: ['Back to the app.', 'アプリに戻ります。'],
} as const satisfies Record<string, Text>;

/** Chooses the texts in the first language that the browser asks for. */
function speak(acceptLanguage = '') {
  const language = toLanguage(acceptLanguage);
  return { language, say: (name: keyof typeof texts) => text({ language }, texts[name]) };
}

/** The login page. It asks only for an e-mail address, and has a button for each known customer. */
export function loginPage(action: string, email: string, acceptLanguage?: string): string {
  const { language, say } = speak(acceptLanguage);
  const known = knownCustomers.map(
    (customer) =>
      `<button name="email" value="${escapeHtml(customer.email)}">${escapeHtml(customer.firstName || say('newcomer'))}</button>`,
  );
  return page(
    say('title'),
    `<h1>${say('welcome')}</h1><p>${say('how')}</p>
<form method="post" action="${escapeHtml(action)}">
  <label for="email">${say('email')}</label>
  <input id="email" name="email" type="email" autocomplete="email" required value="${escapeHtml(email)}">
  <button class="go">${say('go')}</button>
</form>
<form class="known" method="post" action="${escapeHtml(action)}">${known.join('')}</form>`,
    { style: STYLE, language },
  );
}

export const messagePage = (title: string, message: string) =>
  page(title, `<h1>${escapeHtml(title)}</h1><p>${escapeHtml(message)}</p>`);

/**
 * The page after signing in, when the app shows it in a frame. A browser cannot open the app's own scheme there, so the
 * page sends the address to the app.
 */
export function handOverPage(address: string, acceptLanguage?: string): string {
  const { language, say } = speak(acceptLanguage);
  return page(
    say('signedIn'),
    `<h1>${say('signedIn')}</h1><p>${say('back')}</p>${tellFrame({ type: 'request', url: address })}`,
    { language },
  );
}
