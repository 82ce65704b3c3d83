import { i18n, keys } from '@/i18n/i18n';

export type CollectionRow = {
  /** The collection's handle. */
  categoryId: string;
  /** Returns the labels in the shopper's language, which may be unknown until the row renders. */
  getLabels: () => {
    title: string;
    subtitle: string;
    /** The text of the button that opens the whole collection. */
    cta: string;
  };
};

type Entry = [portalId: string, row: CollectionRow];

const strings = keys.forYou;

const getButtonText = (name: string): string => i18n.string(strings.shop, { name }).toUpperCase();

/** Creates a row with a collection, whose labels are given by their translation keys. */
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
    getLabels: () => ({
      cta: getButtonText(i18n.string(buttonName)),
      subtitle: i18n.string(subtitle),
      title: i18n.string(title),
    }),
  },
];

/** Creates a row with a kind of products that the shopper likes. */
const liked = (name: string, kind: string, categoryId = name): Entry =>
  collection(name, strings.liked, kind, kind, categoryId);

/** Creates a row with the products of a brand. The collection's handle is derived from the brand's name. */
function brand(name: string): Entry {
  const categoryId = name.toLowerCase().replace(/\W+/g, '-');
  return [
    `${categoryId}-carousel-portal`,
    {
      categoryId,
      getLabels: () => ({ cta: getButtonText(name), subtitle: i18n.string(strings.brand), title: name }),
    },
  ];
}

/** The collections that posts may show, by the names that posts use. */
export const carouselPortalsData: Readonly<Record<string, CollectionRow>> = Object.fromEntries([
  collection('mens-footwear', strings.mensFootwear, strings.anyFootwear),
  collection('womens-footwear', strings.womensFootwear, strings.anyFootwear),
  collection('new-arrivals', strings.newIn, strings.newForAll, strings.newArrivals),
  collection('womens-new-arrivals', strings.newIn, strings.newForWomen, strings.newArrivals),
  collection('kids-new-arrivals', strings.newIn, strings.newForKids, strings.newArrivals, 'kids-latest'),
  collection('baby-new-arrivals', strings.newIn, strings.newForBabies, strings.newArrivals, 'corla-baby'),
  collection('featured-footwear', strings.featuredFootwear, strings.featuredPairs),
  collection('mens-accessories', strings.mensAccessories, strings.anyAccessories),
  collection('womens-accessories', strings.womensAccessories, strings.anyAccessories),

  liked('mens-accessories-hats', strings.headwear),
  liked('womens-accessories-headwear', strings.headwear),
  liked('mens-apparel-outerwear', strings.outerwear),
  liked('womens-apparel-outerwear', strings.outerwear),
  // "byl" means "because you like".
  liked('mens-footwear-byl', strings.footwear, 'mens-footwear'),
  liked('womens-footwear-byl', strings.footwear, 'womens-footwear'),
  liked('mens-apparel-tees', strings.tees),
  liked('womens-apparel-tees', strings.tees),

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
