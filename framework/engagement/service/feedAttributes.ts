import { isObject } from '@framework/guards/isObject';

/** An attribute of the shopper, by which the service selects posts. */
type FeedAttribute = {
  key: string;
  value: string | number | boolean | null;
  type?: 'string' | 'number' | 'boolean' | 'date' | 'valuearray';
};

const DATE = /^\d{4}-\d{2}-\d{2}$/;
/** A date from 1600 to 2199 followed by a time, anywhere in a string. */
const DATE_TIME = /(?:1[6-9]|2[01])\d{2}-(?:(?:0[1-9]|1[0-2])-[0-3]\d|[0-3]\d{2})T/;

const getType = (value: string | number | boolean): FeedAttribute['type'] => {
  if (typeof value === 'number') return 'number';
  if (typeof value === 'boolean') return 'boolean';
  return DATE.test(value) || DATE_TIME.test(value) ? 'date' : 'string';
};

/** Flattens the shopper's attributes: nested ones are joined by a dot, as in "sizes.shoes". */
export function serializeAttributesForFeeds(attributes: unknown, prefix = ''): FeedAttribute[] {
  if (!isObject(attributes)) return [];
  return Object.entries(attributes).flatMap(([name, value]): FeedAttribute[] => {
    const key = prefix + name;
    if (value === null) return [{ key, value }];
    if (Array.isArray(value)) return [{ key, value: value.join(), type: 'valuearray' }];
    if (isObject(value)) return serializeAttributesForFeeds(value, `${key}.`);
    const isPrimitive = typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean';
    return isPrimitive ? [{ key, value, type: getType(value) }] : [];
  });
}
