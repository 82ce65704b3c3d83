import { storefrontOf } from '@services/testing/storefrontOf';
import { followOtherTab } from '@/commerce/storefront/cart/trackedLines';
import { explainFailure } from '@/core/changes/explainFailure';
import { PRESS_TIMEOUT_MS } from '@/core/changes/pressTimeout';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { fetchCart } from '@/customer/cart/cart';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { store } from '@/state/store';
import { pressInAppTime, type Work } from './pressInAppTime';

/** A product that costs $135.00. */
export const TOTE = 'cove-tote-olive';
/** A product that costs $140.00. */
export const HOODIE = 'foley-zip-hoodie-black';

/** A press takes no longer. */
export const PRESS_SECONDS = PRESS_TIMEOUT_MS / ONE_SECOND_IN_MS;

export const HAS_CHANGED = expect.stringMatching('Your bag has changed');

export const getBag = () => store.getState().cart.data.value;
/** Gives the notices in the bag, such as "Cove Tote - Olive: soldOut". Those of the whole bag have no title. */
export const getNotices = () =>
  store.getState().cart.notices.map(({ reason, title }) => (title ? `${title}: ${reason}` : reason));

type Attributes = readonly { key: string; value: string }[];

/** The attributes of a line that the app adds. */
const IN_APP: Attributes = [{ key: 'inApp', value: 'true' }];

type Case = {
  name: string;
  /** The totes in the bag at first. */
  before: number;
  /** Plays the shopper, the network and the shop, and gives what the shopper was told. */
  play: () => Promise<string[]>;
  told: unknown[];
  /** The totes and the hoodies in the bag at the end. */
  holds: unknown[];
};

/**
 * Lets a shopper change the bag in app time, while requests hang, are late or are lost. `testCases` then compares what they
 * were told, and what the bag holds. Must be called before the app creates its clients, and lasts for the whole file.
 */
export function testBag(...otherHandles: readonly string[]) {
  const handles = [TOTE, HOODIE, ...otherHandles];
  const shopper = pressInAppTime(...handles);
  const { fillBag, services, setQuantity, time } = shopper;
  const getProduct = (handle: string) => shopper.getProduct(handles.indexOf(handle));
  const wait = (seconds: number) => time.finish(delay(seconds * 1000));

  /**
   * Starts a press, now or some seconds later, and gives what the shopper is told, with the time if that took longer than a
   * press may. It goes on while `wait`, `press` or `finishAll` lets time pass.
   */
  async function startPress(work: Work, later = 0): Promise<string> {
    if (later) await delay(later * 1000);
    const pressedAt = performance.now();
    const told = await work().then((text) => (typeof text === 'string' ? text : 'done'), explainFailure);
    const seconds = (performance.now() - pressedAt) / 1000;
    return seconds > PRESS_SECONDS + 0.3 ? `${told} after ${seconds} seconds` : told;
  }
  const press = (work: Work) => time.finish(startPress(work));

  /** Asks the shop itself, as another device does. */
  async function askShop(query: string, variables: object = {}) {
    const { domain, networkClient } = storefrontOf(services, 'US');
    const { data } = await networkClient.post(domain, { query, variables });
    return data.data;
  }

  const countPieces = (lines: readonly { productId: string; quantity: number }[] = []) =>
    [TOTE, HOODIE].map((handle) =>
      lines
        .filter(({ productId }) => productId === getProduct(handle).variantId)
        .reduce((sum, { quantity }) => sum + quantity, 0),
    );

  /** Gives the pieces that the shop has in the bag on show. */
  async function readShop(): Promise<number[]> {
    const query = `query read($id: ID!) { cart(id: $id) { lines(first: 9) { nodes {
      quantity merchandise { ... on ProductVariant { id } }
    } } } }`;
    const data = await askShop(query, { id: getBag()?.id ?? '' });
    const lines: { quantity: number; merchandise: { id: string } }[] = data?.cart?.lines.nodes ?? [];
    return countPieces(lines.map(({ merchandise, quantity }) => ({ productId: merchandise.id, quantity })));
  }

  return {
    services,
    time,
    wait,
    getProduct,
    addTote: () => getProduct(TOTE).add(),
    addHoodie: () => getProduct(HOODIE).add(),
    setQuantity,
    /** Presses "Checkout", and gives the sum on the page that opens. */
    async checkOut(): Promise<string> {
      const bag = await prepareCheckout(store);
      const page = await (await services.ask(bag?.webviewCheckoutUrl ?? '')).text();
      return `opens at ${/class="total">.*?<\/div>([^<]*)/.exec(page)?.[1]}`;
    },
    startPress,
    finishAll: (...presses: Promise<string>[]) => time.finish(Promise.all(presses)),
    press,
    /** Presses while every answer takes too long; after that, all come at once. */
    async pressInVain(work: Work): Promise<string> {
      time.delayAnswers(PRESS_SECONDS + 2);
      const told = await press(work);
      time.delayAnswers(0);
      return told;
    },
    askShop,
    /** Adds pieces of a product to the bag as another device does: the app isn't notified. */
    async addElsewhere(handle: string, quantity: number, attributes: Attributes = IN_APP): Promise<void> {
      const query = `mutation add($cartId: ID!, $lines: [CartLineInput!]!) {
        cartLinesAdd(cartId: $cartId, lines: $lines) { cart { id } }
      }`;
      const lines = [{ attributes, merchandiseId: getProduct(handle).variantId, quantity }];
      await askShop(query, { cartId: getBag()?.id, lines });
    },
    /** Sets the quantity of a product in the bag as another device does, and its attributes if they are given. */
    async setElsewhere(handle: string, quantity: number, attributes?: Attributes): Promise<void> {
      const query = `mutation change($cartId: ID!, $lines: [CartLineUpdateInput!]!) {
        cartLinesUpdate(cartId: $cartId, lines: $lines) { cart { id } }
      }`;
      const { id: cartId, items = [] } = getBag() ?? {};
      const line = items.find(({ productId }) => productId === getProduct(handle).variantId);
      await askShop(query, { cartId, lines: [{ attributes, id: line?.id, quantity }] });
    },
    /** Lets the shop refuse the next change of lines that are in the bag. */
    refuseNext: (name: 'cartLinesRemove' | 'cartLinesUpdate', message: string) =>
      services.order({
        service: 'storefront',
        match: name.replace('cart', 'cartApi'),
        status: 200,
        body: {
          data: {
            [name]: {
              cart: null,
              userErrors: [{ code: 'VALIDATION_CUSTOM', field: null, message }],
              warnings: [],
            },
          },
        },
        times: 1,
      }),
    /** Notifies the app that another tab has changed the line of a product. */
    followChange: (handle: string) => followOtherTab([getProduct(handle).variantId]),
    /** Lets the shop refuse more pieces of a product, with the words "Only 2." for example. */
    setLimit: (handle: string, most: number) =>
      services.setValue('limits', {
        [handle]: { code: 'VALIDATION_CUSTOM', message: `Only ${most}.`, most },
      }),
    countRequests: async (name: string) =>
      `${name}: ${(await services.received()).filter(({ body }) => body.includes(name)).length}`,

    testCases(cases: readonly Case[]): void {
      test.each(cases)('$name', async ({ before, holds, play, told }) => {
        await fillBag(before);
        const outcomes = await play();
        // By then the last answer is there, or its request has failed.
        await wait(60);
        const shown = countPieces(getBag()?.items);
        const shop = await time.finish(readShop());
        // A repair that is wrong may change the bag only when it is read again.
        const readAgain = countPieces((await time.finish(fetchCart(store.dispatch)))?.items);
        expect({ outcomes, shown, shop, readAgain }).toEqual({
          outcomes: told,
          shown: holds,
          shop: holds,
          readAgain: holds,
        });
      });
    },
  };
}
