import { getLocale } from '@/core/locale/access';
import { getRequestCountry } from '@/core/locale/requestCountry';

/** Whose prices and whose language a store answers with. */
export async function getRequestContext(): Promise<{ country: string; language: 'EN' | 'JA' }> {
  const locale = await getLocale();
  return { country: getRequestCountry(locale), language: locale.isJALanguage ? 'JA' : 'EN' };
}
