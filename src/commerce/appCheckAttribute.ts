import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { APP_CHECK_TOKEN_KEY } from '@/core/constants';

/* Some products require this attribute on their line in the bag, as proof that the real app has added them. */

type Attributes = readonly { key: string; value?: string | null }[];

export const findAppCheckToken = (attributes: Attributes = []): string | null | undefined =>
  attributes.find(({ key }) => key === APP_CHECK_TOKEN_KEY)?.value;

/** Replaces the token in a line's attributes, or removes it if there is no new one. */
export const withAppCheckToken = (attributes: Attributes, token?: string): AttributeInput[] => [
  ...attributes.flatMap(({ key, value }) => (key === APP_CHECK_TOKEN_KEY ? [] : { key, value: value ?? '' })),
  ...(token ? [{ key: APP_CHECK_TOKEN_KEY, value: token }] : []),
];
