import { isObject } from '@framework/guards/isObject';
import type { ServiceRequest } from '@services/core/service';
import { getSession, sessionIdOf } from '@services/core/steering';
import type { Conditions } from './post';

/** What is known of a shopper, by name. An attribute may have several values. */
export type Attributes = ReadonlyMap<string, readonly string[]>;

export type Profile = {
  id: string;
  attributes: Map<string, readonly string[]>;
  interactions: unknown[];
  /** What was chosen for single cards, by their names. */
  choices: Map<string, number>;
};

/** Each test has profiles of its own. */
const profiles = new WeakMap<object, Map<string, Profile>>();

/** A device may know its profile from before the service was started. */
export function findProfile({ headers }: Pick<ServiceRequest, 'headers'>, id: string): Profile {
  const session = getSession(sessionIdOf(headers));
  const known = profiles.get(session) ?? new Map<string, Profile>();
  profiles.set(session, known);
  const profile = known.get(id) ?? { id, attributes: new Map(), interactions: [], choices: new Map() };
  known.set(id, profile);
  return profile;
}

/** Records {key, value} as the app sends them: a list of values is one text, with commas. */
export const readAttributes = (records: unknown): Attributes =>
  new Map(
    (Array.isArray(records) ? records : [records]).filter(isObject).map(({ key, type, value }) => {
      const values = type === 'valuearray' ? String(value).split(',') : [String(value ?? '')];
      return [String(key), values.filter(Boolean)];
    }),
  );

/** Whether all conditions hold, each with any of its values. */
export const meets = (attributes: Attributes, conditions: Conditions): boolean =>
  Object.entries(conditions).every(([name, allowed]) =>
    attributes.get(name)?.some((value) => allowed.includes(value)),
  );
