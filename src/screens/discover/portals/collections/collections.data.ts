export type CollectionRow = {
  /** The collection's handle. */
  categoryId: string;
  title: string;
  subtitle: string;
  /** The text of the button that opens the whole collection. */
  cta: string;
};

type Entry = [portalId: string, row: CollectionRow];

const collection = (
  name: string,
  title: string,
  subtitle: string,
  shown = title,
  categoryId = name,
): Entry => [`${name}-carousel-portal`, { categoryId, cta: `SHOP ${shown.toUpperCase()}`, subtitle, title }];

/** A row with a kind of products that the shopper likes. */
const liked = (name: string, kind: string, categoryId = name): Entry =>
  collection(name, 'Because You Like', kind, kind, categoryId);

/** A row with the products of a brand. The handle of its collection is made from the brand's name. */
const brand = (name: string): Entry =>
  collection(name.toLowerCase().replace(/\W+/g, '-'), name, 'Explore this featured brand, picked by you.');

/** The collections that posts may show, by the names that posts know them by. */
export const carouselPortalsData: Readonly<Record<string, CollectionRow>> = Object.fromEntries([
  collection('mens-footwear', 'Mens Footwear', 'Pairs for every pace.'),
  collection('womens-footwear', 'Womens Footwear', 'Pairs for every pace.'),
  collection('new-arrivals', 'New In', 'The latest to land, from every floor.', 'New Arrivals'),
  collection('womens-new-arrivals', 'New In', 'The latest to land in womenswear.', 'New Arrivals'),
  collection('kids-new-arrivals', 'New In', 'Fresh sizes for growing people.', 'New Arrivals', 'kids-latest'),
  collection('baby-new-arrivals', 'New In', 'Soft things for small people.', 'New Arrivals', 'corla-baby'),
  collection('featured-footwear', 'Featured Footwear', 'The pairs that everybody asks for.'),
  collection('mens-accessories', 'Mens Accessories', 'The last touch comes first.'),
  collection('womens-accessories', 'Womens Accessories', 'The last touch comes first.'),

  liked('mens-accessories-hats', 'Headwear'),
  liked('womens-accessories-headwear', 'Headwear'),
  liked('mens-apparel-outerwear', 'Outerwear'),
  liked('womens-apparel-outerwear', 'Outerwear'),
  liked('mens-footwear-byl', 'Footwear', 'mens-footwear'),
  liked('womens-footwear-byl', 'Footwear', 'womens-footwear'),
  liked('mens-apparel-tees', 'Tees'),
  liked('womens-apparel-tees', 'Tees'),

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
