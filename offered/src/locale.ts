import { validateCountry } from '@/core/locale/helpers';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';
import { usStates } from './usStates';

/** The code of the region is that of the US. */
export const inWWRegion = (code: Maybe<string>): boolean => code === 'US';

type Maybe<T> = T | null | undefined;

/** Returns the country whose currency the shopper has selected, or undefined if none is stored. */
export async function getCurrencyCountry(): Promise<string | undefined> {
  const stored = await getStorageValue(AsyncStorageKeys.CurrencyCountry);
  return stored && validateCountry(stored);
}

/** Returns the abbreviation of a state of the US by its name. */
export function getStateCode(name: Maybe<string>): string | undefined {
  if (!name) return undefined;
  return usStates.find((state) => state.name.toLowerCase() === name.toLowerCase())?.abbreviation;
}
