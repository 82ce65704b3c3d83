import { escapeHtml, page, postToParent } from '@services/core/page';
import { knownCustomers } from '@services/seed/customers';
import { type LocalizedText, localize, toLanguage } from '@services/seed/localizedText';

const STYLE = `
  label { display: block; font-size: 12px; letter-spacing: .4px; margin-bottom: 6px; }
  input { width: 100%; height: 48px; padding: 0 14px; font: inherit; font-size: 16px; border: 1px solid #cfc9bf; border-radius: 4px; background: #fff; }
  input:focus { outline: 2px solid #1f2022; outline-offset: -1px; border-color: transparent; }
  .known { display: flex; flex-wrap: wrap; gap: 8px; justify-content: center; margin-top: 28px; padding-top: 24px; border-top: 1px solid #ddd8cf; }
  .known button { height: 34px; padding: 0 14px; border: 1px solid #cfc9bf; border-radius: 17px; background: none; font-size: 13px; }
`;

const strings = {
  title: ['Sign in to Corla', 'Corlaにサインイン'],
  welcome: ['Welcome back', 'おかえりなさい'],
  how: ['Sign in or create an account with your email.', 'メールアドレスでサインインまたは新規登録'],
  email: ['Email', 'メールアドレス'],
  go: ['Continue', '続ける'],
  newcomer: ['Someone new', '新しいお客様'],
  signedIn: ['Signed in', 'サインインしました'],
  back: ['Back to the app.', 'アプリに戻ります。'],
} as const satisfies Record<string, LocalizedText>;

/** Returns the strings in the browser's language. */
function getStrings(acceptLanguage = '') {
  const language = toLanguage(acceptLanguage);
  return { language, getString: (name: keyof typeof strings) => localize({ language }, strings[name]) };
}

/** Returns the login page. It has a field for an e-mail address, and a button for each known customer. */
export function loginPage(action: string, email: string, acceptLanguage?: string): string {
  const { language, getString } = getStrings(acceptLanguage);
  const customerButtons = knownCustomers.map(
    (customer) =>
      `<button name="email" value="${escapeHtml(customer.email)}">${escapeHtml(customer.firstName || getString('newcomer'))}</button>`,
  );
  return page(
    getString('title'),
    `<h1>${getString('welcome')}</h1><p>${getString('how')}</p>
<form method="post" action="${escapeHtml(action)}">
  <label for="email">${getString('email')}</label>
  <input id="email" name="email" type="email" autocomplete="email" required value="${escapeHtml(email)}">
  <button class="go">${getString('go')}</button>
</form>
<form class="known" method="post" action="${escapeHtml(action)}">${customerButtons.join('')}</form>`,
    { style: STYLE, language },
  );
}

export const messagePage = (title: string, message: string) =>
  page(title, `<h1>${escapeHtml(title)}</h1><p>${escapeHtml(message)}</p>`);

/**
 * Returns the page after signing in, for a frame in the app. A browser cannot open the app's own scheme there, so the
 * page sends the URL to the app.
 */
export function signedInPage(address: string, acceptLanguage?: string): string {
  const { language, getString } = getStrings(acceptLanguage);
  return page(
    getString('signedIn'),
    `<h1>${getString('signedIn')}</h1><p>${getString('back')}</p>${postToParent({ type: 'request', url: address })}`,
    { language },
  );
}
