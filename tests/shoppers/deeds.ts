import { REGION } from '@/core/enums/regions';
import { type Goods, RULE } from './app';
import type { Outcome } from './ledger';
import type { Shopper } from './Shopper';
import type { Act, Step } from './session';

/** Drawings that neither customer has entered. */
const drawings = ['403', '405'] as const;
const customers = ['june', 'theo'] as const;
const brands = ['reed', 'rush'] as const;
/** A question in one of the feed's posts. */
const poll = { key: 'springColour', answers: ['Rust', 'Lagoon'] } as const;
const hearts = ['likes-linen', 'likes-stair'] as const;
const COLLECTION = 'mens';

type Choice = Goods & {
  pick: Step['pick'];
  /** The index of the step in its session. */
  place: number;
};

/** Records what the shopper has learned, once all simultaneous steps have ended. Returns the last outcome. */
export type Lesson = (() => Outcome | undefined) | undefined;

type Deed = (shopper: Shopper, choice: Choice) => Promise<Lesson>;

const changeWishlist =
  (change: 'add' | 'remove'): Deed =>
  async ({ app, told }, { productId }) => {
    const list = told.of('favourite');
    const response = await app.wish(change, productId);
    return () => list.note(productId, change === 'add' ? 1 : 0, response);
  };

/** The actions of shoppers. */
export const deeds: Record<Act, Deed> = {
  async signIn({ app, told }, { pick }) {
    if (told.customer) return undefined;
    const isKnown = await app.signIn(customers[pick]);
    if (isKnown) told.customer = customers[pick];
    return () => (isKnown ? 'done' : 'failed');
  },
  async signOut(shopper) {
    const { app, told } = shopper;
    // Guests have no such button.
    if (!app.isSignedIn()) return undefined;
    await app.signOut();
    told.signOut();
    shopper.findStrangers();
    return undefined;
  },
  async changeRegion(shopper) {
    const { app, told } = shopper;
    told.region = told.region === REGION.WW ? REGION.JP : REGION.WW;
    await app.changeRegion(told.region);
    await shopper.restart();
    return undefined;
  },
  async restart(shopper) {
    await shopper.restart();
    return undefined;
  },
  async add({ app, told }, { variantId }) {
    const bag = told.of('bag line');
    const response = await app.add(variantId);
    return () => bag.note(variantId, bag.get(variantId) + 1, response);
  },
  async setQuantity({ app, told }, { place, variantId }) {
    const bag = told.of('bag line');
    const quantity = 2 + (place % 3);
    const response = await app.setQuantity(variantId, quantity);
    return () => bag.note(variantId, quantity, response);
  },
  async remove({ app, told }, { variantId }) {
    const bag = told.of('bag line');
    const response = await app.remove(variantId);
    return () => bag.note(variantId, 0, response);
  },
  async move({ app, told }, { productId, variantId }) {
    const [bag, list] = [told.of('bag line'), told.of('favourite')];
    const [isWished, isRemoved] = await app.move(variantId, productId);
    return () => {
      if (isWished) list.note(productId, 1, isWished);
      return isRemoved ? bag.note(variantId, 0, isRemoved) : isWished;
    };
  },
  async pay({ app, problems, told }, { handle, pick, place }) {
    const bag = told.of('bag line');
    // A sale may end on the way to the checkout, and a member's token soon after. The shopper is told, and presses
    // again.
    if (place % 2) await app.changeShop('prices', { [handle]: 1000 + place });
    const press = () => app.pay(place, pick === 0);
    let outcome = await press();
    for (let more = 2; more > 0 && outcome === 'refused'; more -= 1) outcome = await press();
    const order = typeof outcome === 'object' ? outcome : undefined;
    // A simultaneous addition may come too late for an empty bag.
    const isEmpty = !app.getLines().size;
    const goods = order ? await app.findGoods(told.region) : [];
    return () => {
      // A change whose outcome is unknown may take effect at any time.
      if (order && order.paid !== order.shown && !bag.isPending()) {
        problems.add('checkout: sells something else than the bag shows');
      }
      if (order?.isDearer) problems.add('checkout: costs more than the bag has shown');
      for (const { variantId } of goods) bag.note(variantId, 0, 'done');
      return order || isEmpty ? 'done' : 'failed';
    };
  },
  async reprice({ app }, { handle, place }) {
    await app.changeShop('prices', { [handle]: 20 + ((place * 37) % 100) });
    return undefined;
  },
  async restock({ app }, { handle, place }) {
    await app.changeShop('stock', { [handle]: place % 3 });
    return undefined;
  },
  async retag({ app }, { handle, place }) {
    await app.changeShop('tags', { [handle]: place % 2 ? ['coming-soon'] : ['mens'] });
    return undefined;
  },
  async browse({ app }, { place }) {
    // Menus and links still have the previous handle.
    await app.changeShop('renamed', place % 2 ? { [COLLECTION]: `${COLLECTION}-${place}` } : {});
    const response = await app.browse(COLLECTION);
    return () => response;
  },
  async limit({ app }, { handle, pick, place }) {
    const code = pick ? 'MAXIMUM_EXCEEDED' : 'VALIDATION_CUSTOM';
    await app.changeShop('limits', { [handle]: { code, message: RULE, most: 1 + (place % 2) } });
    return undefined;
  },
  async expire({ app, told }) {
    const bag = told.of('bag line');
    const response = await app.expire();
    const goods = await app.findGoods(told.region);
    return () => {
      for (const { variantId } of goods) bag.note(variantId, bag.get(variantId), response);
      return response;
    };
  },
  wish: changeWishlist('add'),
  unwish: changeWishlist('remove'),
  async enter({ app, told }, { pick }) {
    const drawing = drawings[pick];
    const entries = told.of('entry');
    if (!told.customer || entries.get(drawing)) return undefined;
    const response = await app.enter(drawing);
    return () => entries.note(drawing, 1, response);
  },
  async saveAddress({ app, told }, { place }) {
    if (!told.customer) return undefined;
    const street = `street ${place}`;
    const addresses = told.of('address');
    const response = await app.saveAddress(street);
    return () => addresses.note(street, 1, response);
  },
  async deleteAddress({ app, told }, { place }) {
    const addresses = told.of('address');
    const street = Array.from({ length: place }, (_, step) => `street ${step}`).find(addresses.get);
    if (!told.customer || !street) return undefined;
    const other = `other street ${place}`;
    const isSavedElsewhere = await app.saveAddressElsewhere(told.customer, other);
    const response = await app.deleteAddress(street);
    return () => {
      if (isSavedElsewhere) addresses.note(other, 1, 'done');
      return response ? addresses.note(street, 0, response) : 'failed';
    };
  },
  async markBrand({ app, told }, { pick, place }) {
    const marks = told.of('brand');
    // A pending change may save the whole list at any time.
    if (!told.customer || marks.isPending()) return undefined;
    const other = `other brand ${place}`;
    await app.openBrands();
    const isMarkedElsewhere = await app.markBrandElsewhere(told.customer, other);
    const isMarked = !marks.get(brands[pick]);
    const response = await app.markBrand(brands[pick], isMarked);
    return () => {
      if (isMarkedElsewhere) marks.note(other, 1, 'done');
      return marks.note(brands[pick], isMarked ? 1 : 0, response);
    };
  },
  async readFeed(shopper) {
    const hasPosts = await shopper.readFeed();
    return () => (hasPosts ? 'done' : 'failed');
  },
  async like({ app, told }, { pick }) {
    const responses = told.of('answer');
    const { isLiked, told: response } = await app.like(hearts[pick]);
    return () => responses.note(`${hearts[pick]}: true`, isLiked ? 1 : 0, response);
  },
  async vote({ app, told }, { pick }) {
    const responses = told.of('answer');
    const response = await app.vote(poll.key, poll.answers, pick);
    return () => {
      for (const value of poll.answers) {
        responses.note(`${poll.key}: ${value}`, value === poll.answers[pick] ? 1 : 0, response);
      }
      return response;
    };
  },
  async buyOnPage({ app, told }, { place, productId, variantId }) {
    const bag = told.of('bag line');
    const quantity = 1 + (place % 2);
    const response = await app.buyOnPage(variantId, productId, quantity);
    return () => bag.note(variantId, bag.get(variantId) + quantity, response);
  },
  async writeLetter({ app, told }, { place }) {
    const letters = told.of('letter');
    const message = `letter ${place}`;
    const response = await app.writeLetter(message);
    return () => letters.note(message, 1, response);
  },
};
