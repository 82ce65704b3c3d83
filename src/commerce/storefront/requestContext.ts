import { getLocale } from '@/core/locale/access';
import { getShopCountry } from '@/core/locale/shopMarket';
import { languages } from '@/i18n/languages';

/** The country and the language that requests to the stores are made for. They decide the prices and the texts. */
export async function getRequestContext(): Promise<{ country: string; language: 'EN' | 'JA' }> {
  const locale = await getLocale();
  return { country: getShopCountry(locale), language: languages[locale.language].shopCode };
}
