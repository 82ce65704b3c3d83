import { getLocale } from '@/core/locale/access';
import { getShopCountry } from '@/core/locale/shopMarket';

/** For whom a store answers. Every request that names a country or a language takes it from here. */

/** Whose prices, and in which of the app's languages. */
export async function getRequestContext(): Promise<{ country: string; language: 'EN' | 'JA' }> {
  const locale = await getLocale();
  return { country: getShopCountry(locale), language: locale.isJALanguage ? 'JA' : 'EN' };
}
