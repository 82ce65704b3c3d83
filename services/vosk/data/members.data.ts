import type { Product } from '@services/seed/catalog';
import type { StoreHandle } from './stores.data';

/** A product by its collection and its index there, with a quantity. */
export type ProductReference = readonly [collection: string, index: number, quantity?: number];

/** A line of an order, with the price at that time in US dollars. */
export type BoughtLine = { product: Product; price: number; quantity: number; size: string; sku: string };

export type OrderRow = {
  /** The order's age in days. */
  ageInDays: number;
  /** The store in which the order was made. Undefined for web orders. */
  store?: StoreHandle;
  items: readonly ProductReference[];
  /** The lines and the cart of an order that was made in the current session. */
  bought?: readonly BoughtLine[];
  cart?: string;
  /** The state of the delivery. Undefined for orders from a store. */
  shipping?:
    | 'CONFIRMED'
    | 'SHIPMENT_CREATED'
    | 'IN_TRANSIT'
    | 'OUT_FOR_DELIVERY'
    | 'ATTEMPTED_DELIVERY'
    | 'READY_FOR_PICKUP'
    | 'DELIVERED'
    | 'SHIPMENT_STALLED';
  /** Whether only the first line has been sent. */
  isPartlySent?: true;
  /** Whether each line has its own parcel. */
  isSplit?: true;
  /** Whether the last of these parcels is still on its way. */
  isLastInTransit?: true;
  /** The reason for returning the first line. */
  returned?: string;
  /** Whether the returned product is still on its way. */
  isReturning?: true;
  /** Whether the returned product was exchanged, so that there was no refund. */
  isExchanged?: true;
  /** Whether the last line was added after the payment, and paid separately. */
  hasAddedLine?: true;
  /** Whether the order was paid entirely with a gift card. */
  isByGiftCard?: true;
  /** Whether this is a product won in a drawing. The back-end has no lines for orders of the drawings store. */
  isWon?: true;
  isUnpaid?: true;
  isVoided?: true;
};

export type MemberRow = {
  points: number;
  pending: number;
  /** The number of days since the member joined. */
  enrolledDaysAgo: number;
  birthdate: string | null;
  hasTakenQuiz: boolean;
  clothingLines: readonly string[];
  brands: readonly string[];
  interests: readonly string[];
  /** The member's entries, by the number of the drawing. */
  entries: readonly (readonly [drawing: number, status: 'REGISTERED' | 'WON' | 'LOST' | 'COLLECTED'])[];
  /** The moments that the member has checked into, and how many days ago. */
  moments: readonly (readonly [id: string, ago: number])[];
  orders: readonly OrderRow[];
  wishlist: readonly ProductReference[];
  buddies: readonly { email: string; relationshipType: 'friend' | 'family' | 'vendor' }[];
  features: readonly { feature: 'BUDDY' | 'DISCOUNT'; scope: 'READ' | 'WRITE' }[];
  stamps: number;
  /** An employee's allowance for the quarter in US dollars: the spent part, and the total. */
  allowance?: readonly [spent: number, whole: number];
  /** The member's other account, and the state of their request to merge the two. */
  merge?: { mergedAccountEmail: string; status: 'REQUESTED' | 'COMPLETED' };
};

/** The record of a member who has just joined. */
export const newMember: MemberRow = {
  points: 0,
  pending: 0,
  enrolledDaysAgo: 0,
  birthdate: null,
  hasTakenQuiz: false,
  clothingLines: [],
  brands: [],
  interests: [],
  entries: [],
  moments: [],
  orders: [],
  wishlist: [],
  buddies: [],
  features: [],
  stamps: 0,
};

/** The loyalty records of the known customers, by e-mail address. */
export const memberRows: Readonly<Record<string, MemberRow>> = {
  'june@corla.test': {
    points: 6240,
    pending: 185,
    enrolledDaysAgo: 1540,
    birthdate: '1991-04-17',
    hasTakenQuiz: true,
    clothingLines: ['womenswear', 'menswear'],
    brands: ['sundayrunner', 'gentleatlas', 'mossember'],
    interests: ['interest__footwear', 'interest__music', 'interest__food_and_beverage'],
    entries: [
      [1, 'REGISTERED'],
      [9, 'WON'],
      [10, 'LOST'],
      [12, 'COLLECTED'],
    ],
    moments: [
      ['101', 46],
      ['103', 210],
    ],
    orders: [
      { ageInDays: 1, items: [['mens-sneakers', 0]], shipping: 'CONFIRMED' },
      {
        ageInDays: 6,
        items: [
          ['the-linen-edit', 0],
          ['womens-dresses', 2],
          ['gifts', 3, 2],
          ['candles', 0],
        ],
        shipping: 'IN_TRANSIT',
        isPartlySent: true,
      },
      {
        ageInDays: 17,
        items: [
          ['womens-sneakers', 1],
          ['eyewear', 2],
        ],
        shipping: 'DELIVERED',
        returned: 'Too large',
        isReturning: true,
      },
      { ageInDays: 24, store: 'harbor-street', items: [['denim', 2]] },
      {
        ageInDays: 51,
        items: [
          ['womens-apparel-tops', 1],
          ['bags', 0],
        ],
        shipping: 'DELIVERED',
        isSplit: true,
        returned: 'Too small',
      },
      { ageInDays: 88, store: 'lantern-lane', items: [['eyewear', 0]] },
      { ageInDays: 130, items: [['mens-apparel-outerwear', 3]], shipping: 'DELIVERED' },
      { ageInDays: 131, items: [['mens-apparel-outerwear', 2]], isVoided: true },
      { ageInDays: 176, items: [['mens-apparel-knitwear', 1]], shipping: 'DELIVERED' },
      { ageInDays: 240, items: [['books', 0, 2]], shipping: 'DELIVERED' },
      { ageInDays: 301, store: 'harbor-street', items: [['mens-boots', 0]] },
      { ageInDays: 355, items: [['womens-footwear', 4]], shipping: 'DELIVERED' },
      { ageInDays: 412, items: [['home', 5]], shipping: 'DELIVERED' },
    ],
    wishlist: [
      ['womens-dresses', 0],
      ['mens-sneakers', 3],
      ['eyewear', 1],
      ['home', 2],
    ],
    buddies: [
      { email: 'theo@corla.test', relationshipType: 'friend' },
      { email: 'ada.okafor@corla.test', relationshipType: 'family' },
    ],
    features: [
      { feature: 'BUDDY', scope: 'WRITE' },
      { feature: 'DISCOUNT', scope: 'READ' },
    ],
    stamps: 7,
    allowance: [85, 600],
    merge: { mergedAccountEmail: 'june.o@corla.test', status: 'COMPLETED' },
  },
  'theo@corla.test': {
    points: 340,
    pending: 0,
    enrolledDaysAgo: 95,
    birthdate: null,
    hasTakenQuiz: true,
    clothingLines: ['menswear'],
    brands: ['falkoutdoor', 'threepeaks'],
    interests: ['interest__sports', 'interest__cars'],
    entries: [[9, 'LOST']],
    moments: [],
    orders: [
      { ageInDays: 0, items: [['mens-sneakers', 2]], shipping: 'CONFIRMED', isUnpaid: true },
      { ageInDays: 12, items: [['rain-ready', 0]], shipping: 'OUT_FOR_DELIVERY' },
      { ageInDays: 70, store: 'canal-yard', items: [['mens-boots', 2]] },
    ],
    wishlist: [['mens-boots', 1]],
    buddies: [],
    features: [],
    stamps: 2,
  },
  'aiko@corla.test': {
    points: 2115,
    pending: 60,
    enrolledDaysAgo: 620,
    birthdate: '1998-11-02',
    hasTakenQuiz: true,
    clothingLines: ['womenswear'],
    brands: ['hanamori', 'hoshidenim'],
    interests: ['interest__fashion', 'interest__collectibles'],
    entries: [
      [2, 'REGISTERED'],
      [10, 'WON'],
    ],
    moments: [['102', 33]],
    orders: [
      { ageInDays: 3, items: [['womens-apparel-tees', 1, 2]], shipping: 'SHIPMENT_CREATED' },
      { ageInDays: 40, items: [['tableware', 1]], shipping: 'DELIVERED' },
      { ageInDays: 115, items: [['womens-sneakers', 0]], shipping: 'DELIVERED', returned: 'Changed my mind' },
    ],
    wishlist: [
      ['tableware', 2],
      ['womens-apparel-tops', 3],
    ],
    buddies: [],
    features: [],
    stamps: 10,
    merge: { mergedAccountEmail: 'mori.aiko@corla.test', status: 'REQUESTED' },
  },
  'sam@corla.test': {
    points: 18_400,
    pending: 900,
    enrolledDaysAgo: 2600,
    birthdate: '1984-08-29',
    hasTakenQuiz: true,
    clothingLines: ['menswear', 'kidswear'],
    brands: ['corla', 'velvetstatic', 'quietmotor'],
    interests: ['interest__footwear', 'interest__collectibles', 'interest__entertainment'],
    entries: [
      [4, 'REGISTERED'],
      // The deadline for collecting this one has passed.
      [11, 'WON'],
      [9, 'LOST'],
    ],
    moments: [
      ['101', 12],
      ['102', 80],
      ['103', 81],
      ['104', 400],
    ],
    orders: [
      { ageInDays: 2, store: 'west-terrace', items: [['mens-apparel-shirts', 0]] },
      { ageInDays: 9, items: [['mens-apparel-outerwear', 1]], shipping: 'SHIPMENT_STALLED' },
      { ageInDays: 11, items: [['bags', 1]], shipping: 'ATTEMPTED_DELIVERY' },
      { ageInDays: 14, items: [['candles', 1]], shipping: 'READY_FOR_PICKUP' },
      { ageInDays: 33, items: [['kids-footwear', 0]], shipping: 'DELIVERED' },
      { ageInDays: 40, items: [['mens-sneakers', 1]], shipping: 'DELIVERED', isWon: true },
      { ageInDays: 61, items: [['all-black', 4]], shipping: 'DELIVERED' },
      { ageInDays: 62, items: [['textiles', 0]], shipping: 'DELIVERED' },
    ],
    wishlist: [],
    buddies: [{ email: 'rosa@corla.test', relationshipType: 'vendor' }],
    features: [{ feature: 'BUDDY', scope: 'READ' }],
    stamps: 4,
  },
  'noor@corla.test': {
    points: 1280,
    pending: 0,
    enrolledDaysAgo: 410,
    birthdate: '1995-01-12',
    hasTakenQuiz: false,
    clothingLines: [],
    brands: [],
    interests: [],
    entries: [],
    moments: [['101', 5]],
    orders: [
      {
        ageInDays: 8,
        items: [
          ['womens-dresses', 1],
          ['candles', 0],
        ],
        shipping: 'DELIVERED',
        isSplit: true,
        isLastInTransit: true,
      },
      { ageInDays: 20, store: 'harbor-street', items: [['corla-baby', 0]] },
      { ageInDays: 35, items: [['gifts', 3]], shipping: 'DELIVERED', isByGiftCard: true },
      {
        ageInDays: 48,
        items: [
          ['womens-apparel-tops', 1],
          ['candles', 1],
        ],
        shipping: 'DELIVERED',
        hasAddedLine: true,
      },
      {
        ageInDays: 72,
        items: [['womens-sneakers', 1]],
        shipping: 'DELIVERED',
        returned: 'Too small',
        isExchanged: true,
      },
    ],
    wishlist: [['candles', 1]],
    buddies: [{ email: 'omar@corla.test', relationshipType: 'family' }],
    features: [
      { feature: 'BUDDY', scope: 'WRITE' },
      { feature: 'DISCOUNT', scope: 'WRITE' },
    ],
    stamps: 1,
    allowance: [420, 1500],
  },
};
