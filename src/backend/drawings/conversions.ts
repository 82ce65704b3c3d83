import { cleanText } from '@/core/utilities/text';

type Titled = { title: string | null };

export const product = <P extends Titled>(record: P): P => ({
  ...record,
  title: record.title && cleanText(record.title),
});

/** A drawing, in full or as lists have it, with its texts as the app writes them. */
export const drawing = <D extends Titled & { product: Titled | null }>(record: D): D => ({
  ...record,
  title: record.title && cleanText(record.title),
  product: record.product && product(record.product),
});
