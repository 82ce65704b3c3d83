import { i18n, keys } from '@/i18n/i18n';

export type CollectionRow = {
  /** The collection's handle. */
  categoryId: string;
  /** Returns the texts in the shopper's language, which may be unknown until the row renders. */
  getTexts: () => {
    title: string;
    subtitle: string;
    /** The text of the button that opens the whole collection. */
    cta: string;
  };
};

type Entry = [portalId: string, row: CollectionRow];

const texts = keys.forYou;

const getButtonText = (name: string): string => i18n.string(texts.shop, { name }).toUpperCase();

/** Creates a row with a collection, whose texts are given by their keys. */
const collection = (
  name: string,
  title: string,
  subtitle: string,
  buttonName = title,
  categoryId = name,
): Entry => [
  `${name}-carousel-portal`,
  {
    categoryId,
    getTexts: () => ({
      cta: getButtonText(i18n.string(buttonName)),
      subtitle: i18n.string(subtitle),
      title: i18n.string(title),
    }),
  },
];

/** Creates a row with a kind of products that the shopper likes. */
const liked = (name: string, kind: string, categoryId = name): Entry =>
  collection(name, texts.liked, kind, kind, categoryId);

/** Creates a row with the products of a brand. The collection's handle is derived from the brand's name. */
function brand(name: string): Entry {
  const categoryId = name.toLowerCase().replace(/\W+/g, '-');
  const getTexts = () => ({ cta: getButtonText(name), subtitle: i18n.string(texts.brand), title: name });
  return [`${categoryId}-carousel-portal`, { categoryId, getTexts }];
}

/** The collections that posts may show, by the names that posts use. */
export const carouselPortalsData: Readonly<Record<string, CollectionRow>> = Object.fromEntries([
  collection('mens-footwear', texts.mensFootwear, texts.anyFootwear),
  collection('womens-footwear', texts.womensFootwear, texts.anyFootwear),
  collection('new-arrivals', texts.newIn, texts.newForAll, texts.newArrivals),
  collection('womens-new-arrivals', texts.newIn, texts.newForWomen, texts.newArrivals),
  collection('kids-new-arrivals', texts.newIn, texts.newForKids, texts.newArrivals, 'kids-latest'),
  collection('baby-new-arrivals', texts.newIn, texts.newForBabies, texts.newArrivals, 'corla-baby'),
  collection('featured-footwear', texts.featuredFootwear, texts.featuredPairs),
  collection('mens-accessories', texts.mensAccessories, texts.anyAccessories),
  collection('womens-accessories', texts.womensAccessories, texts.anyAccessories),

  liked('mens-accessories-hats', texts.headwear),
  liked('womens-accessories-headwear', texts.headwear),
  liked('mens-apparel-outerwear', texts.outerwear),
  liked('womens-apparel-outerwear', texts.outerwear),
  liked('mens-footwear-byl', texts.footwear, 'mens-footwear'),
  liked('womens-footwear-byl', texts.footwear, 'womens-footwear'),
  liked('mens-apparel-tees', texts.tees),
  liked('womens-apparel-tees', texts.tees),

  brand('7 Harbour'),
  brand('Blue Hour'),
  brand('Calder'),
  brand('Candor'),
  brand('Cape Torrent'),
  brand('Fine Grain'),
  brand('Kaldera'),
  brand('Low Tide'),
  brand('Maison Verel'),
  brand('Nacre'),
  brand('Second Story'),
  brand('Solenne'),
  brand('Tarn'),
  brand('Wilder'),
]);
