import { REGION } from '@/core/enums/regions';
import { type ProductIds, SALE_RULE } from './app';
import type { Outcome } from './memory';
import type { Shopper } from './Shopper';
import type { ActionName, Step } from './session';

/** Drawings that neither customer has entered. */
const drawings = ['403', '405'] as const;
const customers = ['june', 'theo'] as const;
const brands = ['reed', 'rush'] as const;
/** A question in one of the feed's posts. */
const poll = { key: 'springColour', answers: ['Rust', 'Lagoon'] } as const;
const likeKeys = ['likes-linen', 'likes-stair'] as const;
const COLLECTION = 'mens';

type Choice = ProductIds & {
  pick: Step['pick'];
  /** The index of the step in its session. */
  index: number;
};

/** Records the outcome in the shopper's memory, once all simultaneous steps have ended, and returns it. */
export type RecordOutcome = (() => Outcome | undefined) | undefined;

type Action = (shopper: Shopper, choice: Choice) => Promise<RecordOutcome>;

const changeWishlist =
  (change: 'add' | 'remove'): Action =>
  async ({ app, memory }, { productId }) => {
    const list = memory.getExpected('favorite');
    const outcome = await app.wish(change, productId);
    return () => list.record(productId, change === 'add' ? 1 : 0, outcome);
  };

/** The actions of shoppers. */
export const actions: Record<ActionName, Action> = {
  async signIn({ app, memory }, { pick }) {
    if (memory.customer) return undefined;
    const hasSignedIn = await app.signIn(customers[pick]);
    if (hasSignedIn) memory.customer = customers[pick];
    return () => (hasSignedIn ? 'done' : 'failed');
  },
  async signOut(shopper) {
    const { app, memory } = shopper;
    // Guests have no such button.
    if (!app.isSignedIn()) return undefined;
    await app.signOut();
    memory.signOut();
    shopper.checkForLeaks();
    return undefined;
  },
  async changeRegion(shopper) {
    const { app, memory } = shopper;
    memory.region = memory.region === REGION.WW ? REGION.JP : REGION.WW;
    await app.changeRegion(memory.region);
    await shopper.restart();
    return undefined;
  },
  async restart(shopper) {
    await shopper.restart();
    return undefined;
  },
  async add({ app, memory }, { variantId }) {
    const bag = memory.getExpected('bag line');
    const outcome = await app.add(variantId);
    return () => bag.record(variantId, bag.get(variantId) + 1, outcome);
  },
  async setQuantity({ app, memory }, { index, variantId }) {
    const bag = memory.getExpected('bag line');
    const quantity = 2 + (index % 3);
    const outcome = await app.setQuantity(variantId, quantity);
    return () => bag.record(variantId, quantity, outcome);
  },
  async remove({ app, memory }, { variantId }) {
    const bag = memory.getExpected('bag line');
    const outcome = await app.remove(variantId);
    return () => bag.record(variantId, 0, outcome);
  },
  async moveToWishlist({ app, memory }, { productId, variantId }) {
    const [bag, list] = [memory.getExpected('bag line'), memory.getExpected('favorite')];
    const [wishOutcome, removalOutcome] = await app.moveToWishlist(variantId, productId);
    return () => {
      if (wishOutcome) list.record(productId, 1, wishOutcome);
      return removalOutcome ? bag.record(variantId, 0, removalOutcome) : wishOutcome;
    };
  },
  async pay({ app, problems, memory }, { handle, pick, index }) {
    const bag = memory.getExpected('bag line');
    // A sale may end on the way to the checkout, and a member's token may expire soon after. The app shows a message,
    // and the shopper presses again.
    if (index % 2) await app.changeShop('prices', { [handle]: 1000 + index });
    const press = () => app.pay(index, pick === 0);
    let outcome = await press();
    for (let attempts = 2; attempts > 0 && outcome === 'refused'; attempts -= 1) outcome = await press();
    const order = typeof outcome === 'object' ? outcome : undefined;
    // An empty bag can't be paid for. Checked now, since a simultaneous addition may still fill it.
    const isEmpty = !app.getLines().size;
    const products = order ? await app.findProducts(memory.region) : [];
    return () => {
      // A change whose outcome is unknown may take effect at any time.
      if (order && order.paid !== order.shown && !bag.isPending()) {
        problems.add('checkout: sells something else than the bag shows');
      }
      if (order?.isDearer) problems.add('checkout: costs more than the bag has shown');
      for (const { variantId } of products) bag.record(variantId, 0, 'done');
      return order || isEmpty ? 'done' : 'failed';
    };
  },
  async reprice({ app }, { handle, index }) {
    await app.changeShop('prices', { [handle]: 20 + ((index * 37) % 100) });
    return undefined;
  },
  async restock({ app }, { handle, index }) {
    await app.changeShop('stock', { [handle]: index % 3 });
    return undefined;
  },
  async retag({ app }, { handle, index }) {
    await app.changeShop('tags', { [handle]: index % 2 ? ['coming-soon'] : ['mens'] });
    return undefined;
  },
  async browse({ app }, { index }) {
    // Menus and links still have the previous handle.
    await app.changeShop('renamed', index % 2 ? { [COLLECTION]: `${COLLECTION}-${index}` } : {});
    const outcome = await app.browse(COLLECTION);
    return () => outcome;
  },
  async limit({ app }, { handle, pick, index }) {
    const code = pick ? 'MAXIMUM_EXCEEDED' : 'VALIDATION_CUSTOM';
    await app.changeShop('limits', { [handle]: { code, message: SALE_RULE, most: 1 + (index % 2) } });
    return undefined;
  },
  async expireBag({ app, memory }) {
    const bag = memory.getExpected('bag line');
    const outcome = await app.expireBag();
    const products = await app.findProducts(memory.region);
    return () => {
      for (const { variantId } of products) bag.record(variantId, bag.get(variantId), outcome);
      return outcome;
    };
  },
  wish: changeWishlist('add'),
  unwish: changeWishlist('remove'),
  async enter({ app, memory }, { pick }) {
    const drawing = drawings[pick];
    const entries = memory.getExpected('entry');
    if (!memory.customer || entries.get(drawing)) return undefined;
    const outcome = await app.enter(drawing);
    return () => entries.record(drawing, 1, outcome);
  },
  async saveAddress({ app, memory }, { index }) {
    if (!memory.customer) return undefined;
    const street = `street ${index}`;
    const addresses = memory.getExpected('address');
    const outcome = await app.saveAddress(street);
    return () => addresses.record(street, 1, outcome);
  },
  async deleteAddress({ app, memory }, { index }) {
    const addresses = memory.getExpected('address');
    const street = Array.from({ length: index }, (_, step) => `street ${step}`).find(addresses.get);
    if (!memory.customer || !street) return undefined;
    const otherValue = `other street ${index}`;
    const isSavedElsewhere = await app.saveAddressElsewhere(memory.customer, otherValue);
    const outcome = await app.deleteAddress(street);
    return () => {
      if (isSavedElsewhere) addresses.record(otherValue, 1, 'done');
      return outcome ? addresses.record(street, 0, outcome) : 'failed';
    };
  },
  async markBrand({ app, memory }, { pick, index }) {
    const favoriteBrands = memory.getExpected('favorite brand');
    // A pending change may save the whole list at any time.
    if (!memory.customer || favoriteBrands.isPending()) return undefined;
    const otherValue = `other brand ${index}`;
    await app.openBrands();
    const isMarkedElsewhere = await app.markBrandElsewhere(memory.customer, otherValue);
    const isMarked = !favoriteBrands.get(brands[pick]);
    const outcome = await app.markBrand(brands[pick], isMarked);
    return () => {
      if (isMarkedElsewhere) favoriteBrands.record(otherValue, 1, 'done');
      return favoriteBrands.record(brands[pick], isMarked ? 1 : 0, outcome);
    };
  },
  async readFeed(shopper) {
    const hasPosts = await shopper.readFeed();
    return () => (hasPosts ? 'done' : 'failed');
  },
  async like({ app, memory }, { pick }) {
    const answers = memory.getExpected('answer');
    const { isLiked, outcome } = await app.like(likeKeys[pick]);
    return () => answers.record(`${likeKeys[pick]}: true`, isLiked ? 1 : 0, outcome);
  },
  async vote({ app, memory }, { pick }) {
    const answers = memory.getExpected('answer');
    const outcome = await app.vote(poll.key, poll.answers, pick);
    return () => {
      for (const value of poll.answers) {
        answers.record(`${poll.key}: ${value}`, value === poll.answers[pick] ? 1 : 0, outcome);
      }
      return outcome;
    };
  },
  async buyOnPage({ app, memory }, { index, productId, variantId }) {
    const bag = memory.getExpected('bag line');
    const quantity = 1 + (index % 2);
    const outcome = await app.buyOnPage(variantId, productId, quantity);
    return () => bag.record(variantId, bag.get(variantId) + quantity, outcome);
  },
  async sendFeedback({ app, memory }, { index }) {
    const feedback = memory.getExpected('feedback');
    const message = `feedback ${index}`;
    const outcome = await app.sendFeedback(message);
    return () => feedback.record(message, 1, outcome);
  },
};
