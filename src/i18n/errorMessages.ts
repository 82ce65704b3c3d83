import { i18n } from './i18n';

/** Messages of forms that are not in the text tables. Read them when the form opens, since the language may change. */
export const errorMessages = {
  get email(): string {
    return i18n.currentLocale().startsWith('ja')
      ? '正しいメールアドレスを入力してください。'
      : 'Please enter a valid email address.';
  },
};
