import type { DataTag, QueryKey } from '@tanstack/react-query';

/** A key that knows what the cache holds under it: another value does not compile. */
export type TypedKey<T> = DataTag<QueryKey, T>;

/** What may be written under a key: under a plain one, anything. */
export type KeptUnder<K extends QueryKey> = K extends TypedKey<infer T> ? T : unknown;

/** For a key that several definitions share. */
export const keyOf = <T>(...parts: QueryKey): TypedKey<T | null> => parts as TypedKey<T | null>;
