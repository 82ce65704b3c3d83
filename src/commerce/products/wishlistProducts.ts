type Maybe<T> = T | null | undefined;
type Image = { src?: Maybe<string> };
type VoskVariant = { id: string; option1?: Maybe<string>; title?: Maybe<string> };

/** A product of the loyalty back-end. Listed products have fewer fields. */
type VoskProduct = {
  id: string;
  bodyHtml?: Maybe<string>;
  handle?: Maybe<string>;
  image?: Maybe<Image>;
  images?: Maybe<readonly Image[]>;
  title?: Maybe<string>;
  variants?: Maybe<{ nodes?: Maybe<readonly VoskVariant[]> }>;
};

/** A product of the wishlist with the data from the loyalty back-end. */
export type WishlistProduct = {
  id: string;
  /** HTML. */
  description: string;
  handle?: string;
  title: string;
  images?: { uri?: string }[];
  variants?: { id: string; title: string; optionValues: Record<string, { label: string; value: string }> }[];
};

const toImage = ({ src }: Image) => ({ uri: src ?? undefined });

function toVariant({ id, option1, title }: VoskVariant) {
  const option = option1 ?? '';
  return { id, title: title ?? '', optionValues: { [option]: { label: option, value: option } } };
}

export const voskWishlistProductToWishlistProduct = ({
  bodyHtml,
  handle,
  id,
  image,
  images,
  title,
  variants,
}: VoskProduct): WishlistProduct => ({
  id,
  description: bodyHtml ?? '',
  handle: handle ?? undefined,
  title: title ?? '',
  images: images?.map(toImage) ?? (image ? [toImage(image)] : undefined),
  variants: variants?.nodes?.map(toVariant),
});
