import { getLocale } from '@/core/locale/getLocale';
import { getShopCountry } from '@/core/locale/shopCountry';
import { languages } from '@/i18n/languages';

/** Returns the country and language for requests to the stores. They decide the prices and the translations. */
export async function getRequestContext(): Promise<{ country: string; language: 'EN' | 'JA' }> {
  const locale = await getLocale();
  return { country: getShopCountry(locale), language: languages[locale.language].shopCode };
}
