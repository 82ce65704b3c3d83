import type { DataTag, QueryKey } from '@tanstack/react-query';

/** A query key with the type of its data: writing another type does not compile. */
export type TypedKey<T> = DataTag<QueryKey, T>;

/** The type that may be written under a key; any type under a plain key. */
export type KeptUnder<K extends QueryKey> = K extends TypedKey<infer T> ? T : unknown;
