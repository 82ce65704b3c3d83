import { decodeId } from '@framework/storefront-api/ids';
import { cleanText } from '@/core/utilities/text';

type Maybe<T> = T | null | undefined;

const SEPARATOR = ' - ';

/** Splits a title into the product's name and the color at its end, which may be empty. */
export function getTitle(title: Maybe<string>): [name: string, color: string] {
  const parts = title?.split(SEPARATOR) ?? [];
  const color = parts.length > 1 ? parts.pop() : undefined;
  return [parts.join(SEPARATOR), color?.trim() ?? ''];
}

/** Splits a title such as "Sable Runner - Chalk" into the name (`newTitle`) and the color. */
export function splitTitle(title: string): { title: string; newTitle: string; color: string } {
  const clean = cleanText(title);
  const [newTitle, color] = getTitle(clean);
  return { title: clean, newTitle, color };
}

export const getSingleSizeVariantId = ({
  variants,
}: {
  variants?: Maybe<readonly { id: string }[]>;
}): string | undefined => (variants?.length === 1 ? variants[0]?.id : undefined);

/**
 * Creates a predicate for the product with this id, encoded or not, or with this handle, which may be a previous one.
 */
export const matchesProductId =
  (id: Maybe<string>) =>
  (product: Maybe<{ formerSlug?: string; id?: Maybe<string>; slug?: Maybe<string> }>): boolean => {
    if (!id || !product) return false;
    return [product.id, product.slug, product.formerSlug].includes(id) || product.id === decodeId(id);
  };
