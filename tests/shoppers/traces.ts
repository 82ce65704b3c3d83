import { inspect } from 'node:util';
import { secureStorage } from '@platform/secureStorage';
import type { Customer } from './app';

/** What a customer leaves behind, and where it may turn up. */

/** What tells who they are. */
const marks: Record<Customer, readonly string[]> = {
  june: ['june@corla.test', 'Okafor'],
  theo: ['theo@corla.test', 'Lindqvist'],
};

export const allMarks = Object.values(marks).flat();

export const show = (value: unknown) =>
  inspect(value, { depth: null, maxArrayLength: null, maxStringLength: null, showHidden: true });

/** Whether something of anybody but this customer is there. */
export function holdsStrangers(value: unknown, present?: Customer): boolean {
  const text = show(value);
  return allMarks.some((mark) => !(present && marks[present].includes(mark)) && text.includes(mark));
}

/** What lets the customer in. */
export async function readTokens(): Promise<string[]> {
  const stores = ['Customer-Account-Service', 'Ecommerce-Service'].map((name) => secureStorage(name));
  const texts = await Promise.all(
    stores.map(async (store) => Promise.all((await store.keys()).map((key) => store.get(key)))),
  );
  return texts.flat().flatMap((text) => text?.match(/[\w.-]{24,}/g) ?? []);
}

/** Keeps the console to itself until it is stopped. */
export function watchConsole() {
  const written: unknown[] = [];
  const spies = (['debug', 'error', 'info', 'log', 'warn'] as const).map((method) =>
    jest.spyOn(console, method).mockImplementation((...values) => void written.push(values)),
  );
  return { written, stop: () => spies.forEach((spy) => void spy.mockRestore()) };
}
