import { brands } from './brands';
import type { Product } from './catalogue';
import { hashOf } from './chance';
import { collectionRows, type Membership, type Text } from './data/collections.data';
import { kinds } from './data/kinds.data';
import { goods, typeOf } from './goods';

export type Collection = {
  number: number;
  handle: string;
  title: Text;
  about: Text;
  products: readonly Product[];
  related?: string;
  subcollections: readonly string[];
};

/** Days before the seed's present at which a product came in. */
export const ageOf = ({ handle }: Product) => hashOf(`${handle}/age`) % 420;

const within = <T>(allowed: readonly T[] | undefined, value: T) => !allowed || allowed.includes(value);

const SMALL: ReadonlySet<string> = new Set(['accessories', 'headwear', 'bags', 'home']);

/** A shelf is arranged, not sorted: a style's colours stand apart, and socks do not open the show. */
const placeOf = (product: Product) =>
  hashOf(`${product.handle}/shelf`) / 2 ** 32 + (SMALL.has(kinds[product.shape].family) ? 0.5 : 0);

function membersOf(has: Membership): readonly Product[] {
  const members = goods.filter((product) => {
    const type = typeOf(product);
    const { family, fabric } = kinds[product.shape];
    // Looks, raffled and gated things stand only where they are asked for by name.
    const isOpen = type !== 'Look' && !product.tags.some((tag) => tag === 'drawing' || tag.startsWith('ll-'));
    return (
      (isOpen || (has.tag !== undefined && product.tags.includes(has.tag)) || has.types?.includes(type)) &&
      (type !== 'Gift Bags' || has.types?.includes(type)) &&
      within(has.for, product.audience) &&
      within(has.families, family) &&
      within(has.types, type) &&
      within(has.shapes, product.shape) &&
      within(has.fabrics, fabric) &&
      within(has.colors, product.color) &&
      (!has.maker || has.maker === product.brand.key) &&
      (!has.tag || product.tags.includes(has.tag)) &&
      (!has.below || product.price < has.below)
    );
  });
  const chosen = has.every
    ? members.filter((product) => hashOf(product.handle) % (has.every ?? 1) === 0)
    : members;
  const shown = has.newest
    ? chosen.toSorted((one, other) => ageOf(one) - ageOf(other)).slice(0, has.newest)
    : chosen;
  return shown.toSorted((one, other) => placeOf(one) - placeOf(other));
}

const departments: Collection[] = collectionRows.map(
  ({ handle, title, about, has, related, subcollections = [] }, index) => ({
    number: index + 1,
    handle,
    title,
    about: about ?? ['', ''],
    products: membersOf(has),
    subcollections,
    ...(related && { related }),
  }),
);

/** Each maker has a collection of its own. */
const makers: Collection[] = brands.map(({ key, name, handle }, index) => ({
  number: 1001 + index,
  handle,
  title: [name, name],
  about: ['', ''],
  products: membersOf({ maker: key }),
  subcollections: [],
}));

export const collections: readonly Collection[] = [...departments, ...makers];

const byHandle = new Map(collections.map((collection) => [collection.handle, collection]));

export const findCollection = (handle: string) => byHandle.get(handle);
