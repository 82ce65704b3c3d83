import { catalogue, type Product } from '@services/seed/catalogue';
import { getHash, pick } from '@services/seed/chance';
import { colors } from '@services/seed/data/colors.data';
import { type Family, kinds } from '@services/seed/data/kinds.data';
import { cuts, editorsNotes, fits } from '@services/seed/data/sentences.data';
import { getTitle } from '@services/seed/descriptions';
import { getUrl, swatchImage } from '@services/seed/images';
import { richText } from '@services/seed/metaobjects';
import { text } from '@services/seed/text';
import { describeDiscounts } from '../memberDiscounts';
import type { Scope } from '../scope';
import { getId } from '../store';
import type { Metafields } from './metafield';

const siblings = new Map<string, Product[]>();
for (const product of catalogue) {
  const key = `${product.brand.key}/${product.style}`;
  siblings.set(key, [...(siblings.get(key) ?? []), product]);
}

/** The products that can be recommended, by department and family. */
const shelves = new Map<string, Product[]>();
for (const product of catalogue) {
  if (product.isSoldOut || product.isPlaceholder || product.tags.some((tag) => tag.startsWith('ll-')))
    continue;
  const key = `${product.audience}/${kinds[product.shape].family}`;
  shelves.set(key, [...(shelves.get(key) ?? []), product]);
}

const STRIDE = 7;

/** Returns other styles of a product's family. */
function relatedTo(product: Product, count: number): Product[] {
  const shelf = shelves.get(`${product.audience}/${kinds[product.shape].family}`) ?? [];
  const from = getHash(product.handle);
  const selected = new Set<Product>();
  for (let step = 0; step < shelf.length && selected.size < count; step += 1) {
    const other = shelf[(from + step * STRIDE) % shelf.length];
    if (other && other.style !== product.style) selected.add(other);
  }
  return [...selected];
}

const RELATED = 6;
const PIECES = 3;

/** The families that make an outfit, the most important first. */
const outfit: readonly Family[] = ['tops', 'bottoms', 'footwear', 'outerwear', 'headwear', 'accessories'];
const replaced: { readonly [family in Family]?: readonly Family[] } = {
  dress: ['tops', 'bottoms'],
  tees: ['tops'],
};

/** Returns what is worn with a product, one piece of each kind. Products for the home are combined with one another. */
function wornWith(product: Product): Product[] {
  const { family } = kinds[product.shape];
  if (family === 'home') return relatedTo(product, RELATED + PIECES).slice(RELATED);
  const department = product.audience === 'unisex' ? 'mens' : product.audience;
  return outfit
    .filter((other) => other !== family && !replaced[family]?.includes(other))
    .flatMap((other) => {
      const shelf = shelves.get(`${department}/${other}`);
      return shelf ? pick(shelf, product.handle) : [];
    })
    .slice(0, PIECES);
}

const plain = (value: string, type = 'single_line_text_field') => ({ type, value });

export function productMetafields(scope: Scope, product: Product): Metafields {
  const { store, language } = scope;
  const all = (products: readonly Product[]) =>
    plain(
      JSON.stringify(products.map(({ number }) => getId(store, 'Product', number))),
      'list.product_reference',
    );
  const one = (other: Product | undefined) =>
    other ? plain(getId(store, 'Product', other.number), 'product_reference') : undefined;
  const { pieces, number, brand, style, color } = product;
  const colorways = pieces ? [] : (siblings.get(`${brand.key}/${style}`) ?? []);
  const related = pieces ? [] : relatedTo(product, RELATED);
  const looksWith = pieces ?? wornWith(product);
  const { family } = kinds[product.shape];
  const discounts = describeDiscounts(product);
  return {
    'app.show_egg': number % 89 === 0 ? plain('true', 'boolean') : undefined,
    'corla_trelm.product_discounts': discounts.length ? plain(JSON.stringify(discounts), 'json') : undefined,
    'corla_trelm.product_discount_disabled': discounts.length ? plain('false', 'boolean') : undefined,
    'my_fields.color': plain(language === 'ja' ? colors[color][3] : color),
    'my_fields.swatches': colorways.length
      ? plain(
          JSON.stringify(
            colorways.map((sibling) => ({
              swatch: getTitle(sibling, language),
              product: sibling.handle,
              image: getUrl(swatchImage(sibling.color)),
            })),
          ),
          'json',
        )
      : undefined,
    'my_fields.editor_s_note':
      number % 10 === 3 ? plain(text(scope, pick(editorsNotes, style)), 'multi_line_text_field') : undefined,
    'seed.editor_notes_new':
      number % 10 === 7
        ? plain(richText(text(scope, pick(editorsNotes, style))), 'rich_text_field')
        : undefined,
    'seed.size_description': plain(
      JSON.stringify([text(scope, pick(fits[family], `${style}/fit`))]),
      'list.single_line_text_field',
    ),
    'seed.fit_language': number % 3 === 1 ? plain(text(scope, pick(cuts, `${style}/cut`))) : undefined,
    'seed.placeholder_display_tag':
      product.isPlaceholder || number % 97 === 24
        ? plain(product.isPlaceholder ? 'Thursday 11am' : 'Back Again')
        : undefined,
    'seed.custom_disclaimer': product.tags.includes('made-to-order')
      ? plain(
          richText(
            text(scope, [
              'Made to order: leaves the workshop in four to six weeks.',
              '受注生産：4〜6週間で工房を出荷します。',
            ]),
          ),
          'rich_text_field',
        )
      : undefined,
    'seed.cart_disclaimer': product.tags.includes('pre-order')
      ? plain(text(scope, ['Ships when it arrives from the maker.', 'メーカーから入荷次第、発送します。']))
      : undefined,
    'seed.bundle_product_1': one(pieces?.[0]),
    'seed.bundle_product_2': one(pieces?.[1]),
    'seed.bundle_product_3': one(pieces?.[2]),
    'seed.bundle_product_4': one(pieces?.[3]),
    // Half of the products list their recommendations in the older way, one by one.
    ...(number % 2 === 0
      ? {
          'seed.ctl_1': one(looksWith[0]),
          'seed.ctl_2': one(looksWith[1]),
          'my_fields.related_product_1': one(related[0]),
          'my_fields.related_product_2': one(related[1]),
          'my_fields.related_product_3': one(related[2]),
          'my_fields.related_product_4': one(related[3]),
        }
      : {
          'shopify--discovery--product_recommendation.complementary_products': all(looksWith),
          'shopify--discovery--product_recommendation.related_products': all(related),
        }),
  };
}
