import { inspect } from 'node:util';
import { secureStorage } from '@platform/storage/secureStorage';
import type { Customer } from './app';

/* Finds a customer's data where it should not be. */

/** Strings that identify each customer. */
const identifiers: Record<Customer, readonly string[]> = {
  june: ['june@corla.test', 'Okafor'],
  theo: ['theo@corla.test', 'Lindqvist'],
};

export const allIdentifiers = Object.values(identifiers).flat();

export const inspectAll = (value: unknown) =>
  inspect(value, { depth: null, maxArrayLength: null, maxStringLength: null, showHidden: true });

/** Returns whether the value contains data of a customer other than the present one. */
export function containsOtherCustomer(value: unknown, present?: Customer): boolean {
  const text = inspectAll(value);
  return allIdentifiers.some(
    (identifier) => !(present && identifiers[present].includes(identifier)) && text.includes(identifier),
  );
}

/** Returns the tokens on the device. */
export async function readTokens(): Promise<string[]> {
  const stores = ['Customer-Account-Service', 'Ecommerce-Service'].map((name) => secureStorage(name));
  const texts = await Promise.all(
    stores.map(async (store) => Promise.all((await store.keys()).map((key) => store.get(key)))),
  );
  return texts.flat().flatMap((text) => text?.match(/[\w.-]{24,}/g) ?? []);
}

/** Records the console's output until it is stopped. */
export function watchConsole() {
  const written: unknown[] = [];
  const spies = (['debug', 'error', 'info', 'log', 'warn'] as const).map((method) =>
    jest.spyOn(console, method).mockImplementation((...values) => void written.push(values)),
  );
  return { written, stop: () => spies.forEach((spy) => void spy.mockRestore()) };
}
