import { getProvinces } from '@/core/countries/provinces';
import { usStateNames } from '@/core/countries/usStateNames';
import { getCachedLocale } from './getLocale';

/* The states and provinces of countries. The tables are large: import them only where addresses are shown. */

type MaybeString = string | null | undefined;
type StateMap = Readonly<Record<string, string>>;

/** Kana or Chinese characters. */
const JAPANESE_SCRIPT = /[\u3040-\u30ff\u3400-\u4dbf\u4e00-\u9fff]/;

/** Returns the names of a country's selectable states, by code. */
export function getStateNamesFromCountryCode(countryCode: MaybeString): StateMap {
  if (countryCode === 'US') return usStateNames;
  const isJapanese = countryCode === 'JP' && getCachedLocale()?.isJALanguage;
  const entries = getProvinces(countryCode).map(({ code, name, otherNames }) => [
    code,
    (isJapanese && otherNames.find((other) => JAPANESE_SCRIPT.test(other))) || name,
  ]);
  return Object.fromEntries(entries);
}

/** Returns a state's name by its code, also for states that can't be selected. */
export const getStateName = (countryCode: MaybeString, stateCode: string): string | undefined =>
  getProvinces(countryCode).find(({ code }) => code === stateCode)?.name;

const normalizeStateName = (name: string): string => name.trim().toLocaleLowerCase();

/** Returns a state's code from its code or any of its names, in any letter case. */
export function getStateCodeFromCountryCode(
  countryCode: MaybeString,
  state: MaybeString,
): string | undefined {
  if (!state) return undefined;
  const normalizedState = normalizeStateName(state);
  const isSameState = (name: string) => normalizeStateName(name) === normalizedState;
  const states = getProvinces(countryCode);
  const selectableNames = Object.entries(getStateNamesFromCountryCode(countryCode));
  return (
    states.find(({ code }) => code === state)?.code ??
    states.find(({ name }) => isSameState(name))?.code ??
    selectableNames.find(([, name]) => isSameState(name))?.[0] ??
    states.find(({ otherNames }) => otherNames.some(isSameState))?.code
  );
}
