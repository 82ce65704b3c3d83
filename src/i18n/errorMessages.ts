import { i18n } from './i18n';

/** What forms say beside the texts of the tables, in the language that is in force when it is read. */
export const errorMessages = {
  get email(): string {
    return i18n.currentLocale().startsWith('ja')
      ? '正しいメールアドレスを入力してください。'
      : 'Please enter a valid email address.';
  },
};
