import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { splitIntoRows } from '../grid/splitIntoRows';

type Product = CorlaProductIndex['products'][number];

/** A row in the list of subcollections. */
type SectionItem = { key: string; section: CorlaProductIndex } & (
  | { type: 'header' }
  | { type: 'product-row'; products: readonly Product[] }
  | { type: 'divider' }
);

/** Merges the records of collections that span several pages, without duplicate products. */
export function joinSections(records: readonly CorlaProductIndex[]): CorlaProductIndex[] {
  const sections = new Map<string, { first: CorlaProductIndex; products: Map<string, Product> }>();
  for (const record of records) {
    const section = sections.get(record.id) ?? { first: record, products: new Map() };
    sections.set(record.id, section);
    for (const product of record.products) {
      if (!section.products.has(product.id)) section.products.set(product.id, product);
    }
  }
  return [...sections.values()].map(({ first, products }) => ({
    ...first,
    products: [...products.values()],
  }));
}

/** Converts sections to the rows of a single list: title, products and a divider for each. */
export const toSectionItems = (sections: readonly CorlaProductIndex[], columns: number): SectionItem[] =>
  sections.flatMap((section): SectionItem[] => [
    { key: `header-${section.id}`, section, type: 'header' },
    ...splitIntoRows(section.products, columns).map(
      (products): SectionItem => ({
        key: `${section.id} ${products[0]?.id}`,
        products,
        section,
        type: 'product-row',
      }),
    ),
    { key: `divider-${section.id}`, section, type: 'divider' },
  ]);
