import { catalog, type Product } from '@services/seed/catalog';
import { colors } from '@services/seed/data/colors.data';
import { type Family, kinds } from '@services/seed/data/kinds.data';
import { cuts, editorsNotes, fits, type Sentence } from '@services/seed/data/sentences.data';
import { getTitle } from '@services/seed/descriptions';
import { getHash, pickByHash } from '@services/seed/hash';
import { getUrl, swatchImage } from '@services/seed/images';
import { localize } from '@services/seed/localizedText';
import { richText } from '@services/seed/metaobjects';
import type { RequestContext } from '../context';
import { describeDiscounts } from '../memberDiscounts';
import { getId } from '../store';
import type { Metafields } from './metafield';

const productsByStyle = new Map<string, Product[]>();
for (const product of catalog) {
  const key = `${product.brand.key}/${product.style}`;
  productsByStyle.set(key, [...(productsByStyle.get(key) ?? []), product]);
}

/** The products that can be recommended, by department and family. A tag with "ll-" marks those for members only. */
const recommendable = new Map<string, Product[]>();
for (const product of catalog) {
  if (product.isSoldOut || product.isPlaceholder || product.tags.some((tag) => tag.startsWith('ll-')))
    continue;
  const key = `${product.audience}/${kinds[product.shape].family}`;
  recommendable.set(key, [...(recommendable.get(key) ?? []), product]);
}

const STRIDE = 7;

/** Returns other styles of a product's family. */
function findRelated(product: Product, count: number): Product[] {
  const candidates = recommendable.get(`${product.audience}/${kinds[product.shape].family}`) ?? [];
  const from = getHash(product.handle);
  const selected = new Set<Product>();
  for (let step = 0; step < candidates.length && selected.size < count; step += 1) {
    const other = candidates[(from + step * STRIDE) % candidates.length];
    if (other && other.style !== product.style) selected.add(other);
  }
  return [...selected];
}

const RELATED_COUNT = 6;
const OUTFIT_COUNT = 3;

/** The families that make an outfit, the most important first. */
const outfit: readonly Family[] = ['tops', 'bottoms', 'footwear', 'outerwear', 'headwear', 'accessories'];
const coveredFamilies: { readonly [family in Family]?: readonly Family[] } = {
  dress: ['tops', 'bottoms'],
  tees: ['tops'],
};

/** Returns what is worn with a product, one piece of each kind. Products for the home are combined with one another. */
function findOutfitProducts(product: Product): Product[] {
  const { family } = kinds[product.shape];
  if (family === 'home') return findRelated(product, RELATED_COUNT + OUTFIT_COUNT).slice(RELATED_COUNT);
  const department = product.audience === 'unisex' ? 'mens' : product.audience;
  return outfit
    .filter((other) => other !== family && !coveredFamilies[family]?.includes(other))
    .flatMap((other) => {
      const candidates = recommendable.get(`${department}/${other}`);
      return candidates ? pickByHash(candidates, product.handle) : [];
    })
    .slice(0, OUTFIT_COUNT);
}

const CLOTHES: readonly Family[] = ['tees', 'tops', 'outerwear', 'bottoms', 'dress'];

/** Returns how a product fits. Without it, the app shows "Standard Fit". */
function findFit({ number, shape, style }: Product): Sentence | undefined {
  const { family } = kinds[shape];
  if (family === 'bags' || family === 'home') return ['One Size', 'ワンサイズ'];
  return CLOTHES.includes(family) && number % 3 === 1 ? pickByHash(cuts, `${style}/cut`) : undefined;
}

const metafield = (value: string, type = 'single_line_text_field') => ({ type, value });

export function productMetafields(context: RequestContext, product: Product): Metafields {
  const { store, language } = context;
  const productList = (products: readonly Product[]) =>
    metafield(
      JSON.stringify(products.map(({ number }) => getId(store, 'Product', number))),
      'list.product_reference',
    );
  const productReference = (other: Product | undefined) =>
    other ? metafield(getId(store, 'Product', other.number), 'product_reference') : undefined;
  const { lookProducts, number, brand, style, color } = product;
  const colorways = lookProducts ? [] : (productsByStyle.get(`${brand.key}/${style}`) ?? []);
  const related = lookProducts ? [] : findRelated(product, RELATED_COUNT);
  const complementary = lookProducts ?? findOutfitProducts(product);
  const { family } = kinds[product.shape];
  const discounts = describeDiscounts(product);
  const fit = findFit(product);
  return {
    'app.show_egg': number % 89 === 0 ? metafield('true', 'boolean') : undefined,
    'corla_trelm.product_discounts': discounts.length
      ? metafield(JSON.stringify(discounts), 'json')
      : undefined,
    'corla_trelm.product_discount_disabled': discounts.length ? metafield('false', 'boolean') : undefined,
    'my_fields.color': metafield(language === 'ja' ? colors[color][3] : color),
    'my_fields.swatches': colorways.length
      ? metafield(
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
      number % 10 === 3
        ? metafield(localize(context, pickByHash(editorsNotes, style)), 'multi_line_text_field')
        : undefined,
    'seed.editor_notes_new':
      number % 10 === 7
        ? metafield(richText(localize(context, pickByHash(editorsNotes, style))), 'rich_text_field')
        : undefined,
    'seed.size_description': metafield(
      JSON.stringify([localize(context, pickByHash(fits[family], `${style}/fit`))]),
      'list.single_line_text_field',
    ),
    'seed.fit_language': fit && metafield(localize(context, fit)),
    'seed.placeholder_display_tag':
      product.isPlaceholder || number % 97 === 24
        ? metafield(product.isPlaceholder ? 'Thursday 11am' : 'Back Again')
        : undefined,
    'seed.custom_disclaimer': product.tags.includes('made-to-order')
      ? metafield(
          richText(
            localize(context, [
              'Made to order: leaves the workshop in four to six weeks.',
              '受注生産：4〜6週間で工房を出荷します。',
            ]),
          ),
          'rich_text_field',
        )
      : undefined,
    'seed.cart_disclaimer': product.tags.includes('pre-order')
      ? metafield(
          localize(context, ['Ships when it arrives from the maker.', 'メーカーから入荷次第、発送します。']),
        )
      : undefined,
    'seed.bundle_product_1': productReference(lookProducts?.[0]),
    'seed.bundle_product_2': productReference(lookProducts?.[1]),
    'seed.bundle_product_3': productReference(lookProducts?.[2]),
    'seed.bundle_product_4': productReference(lookProducts?.[3]),
    // Half of the products list their recommendations in the older way, one by one.
    ...(number % 2 === 0
      ? {
          'seed.ctl_1': productReference(complementary[0]),
          'seed.ctl_2': productReference(complementary[1]),
          'my_fields.related_product_1': productReference(related[0]),
          'my_fields.related_product_2': productReference(related[1]),
          'my_fields.related_product_3': productReference(related[2]),
          'my_fields.related_product_4': productReference(related[3]),
        }
      : {
          'shopify--discovery--product_recommendation.complementary_products': productList(complementary),
          'shopify--discovery--product_recommendation.related_products': productList(related),
        }),
  };
}
