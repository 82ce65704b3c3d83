import { getLocale } from '@/core/locale/getLocale';
import { getShopCountry } from '@/core/locale/shopCountry';
import { languages } from '@/i18n/languages';

/** The country and language of a request to the stores. They decide the prices and the translations. */
export type RequestContext = { country: string; language: string };

export async function getRequestContext(): Promise<RequestContext> {
  const locale = await getLocale();
  return { country: getShopCountry(locale), language: languages[locale.language].shopCode };
}
