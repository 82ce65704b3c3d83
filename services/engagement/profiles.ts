import { isObject } from '@framework/guards/isObject';
import type { ServiceRequest } from '@services/core/service';
import { perSession } from '@services/core/testSessions';
import type { Conditions } from './post';

/** The attributes of a shopper by name. An attribute may have several values. */
export type Attributes = ReadonlyMap<string, readonly string[]>;

type Profile = {
  id: string;
  attributes: Map<string, readonly string[]>;
  /** The shopper's choices for items of a dashboard, such as to hide one, by the items' identifiers. */
  choices: Map<string, number>;
};

const getProfiles = perSession(() => new Map<string, Profile>());

/**
 * Returns a shopper's profile. An unknown one is created with the given id, because a device may have its id from
 * before the service was started.
 */
export function findProfile({ session }: ServiceRequest, id: string): Profile {
  const profiles = getProfiles(session);
  const profile = profiles.get(id) ?? { id, attributes: new Map(), choices: new Map() };
  profiles.set(id, profile);
  return profile;
}

/** Reads the attributes that the app sends as records {key, value}. A list of values is one text with commas. */
export const readAttributes = (records: unknown): Attributes =>
  new Map(
    (Array.isArray(records) ? records : [records]).filter(isObject).map(({ key, type, value }) => {
      const values = type === 'valuearray' ? String(value).split(',') : [String(value ?? '')];
      return [String(key), values.filter(Boolean)];
    }),
  );

/** Returns whether a shopper's attributes meet all conditions. One allowed value per attribute is enough. */
export const meetsConditions = (attributes: Attributes, conditions: Conditions): boolean =>
  Object.entries(conditions).every(([name, allowed]) =>
    attributes.get(name)?.some((value) => allowed.includes(value)),
  );
