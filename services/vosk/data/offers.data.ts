import type { TierHandle } from '@services/seed/data/customers.data';
import { icons } from '@services/seed/data/icons.data';
import type { CardHandle } from '@services/seed/data/loyalty.data';
import type { StoreHandle } from './stores.data';

type Common = {
  id: string;
  title: string;
  description?: string;
  cta?: string;
  picture?: string;
  regulations?: readonly string[];
  status?: 'CLAIMED' | 'EXPIRED';
  isPurchaseable?: boolean;
  /** The days on which the offer begins and ends, counted from today. */
  created: number;
  expires?: number;
  /** The tiers whose members get the offer. Without them, all members do. */
  tiers?: readonly TierHandle[];
  /** The product tag that the offer unlocks in the shop. Only members who may buy such products get the offer. */
  tag?: string;
  /** The code with which the offer is redeemed. Members get the offer only by scanning it. */
  code?: string;
  /** The store in which the code must be scanned. */
  at?: StoreHandle;
};

export type OfferRow = Common &
  (
    | { kind: 'CleanOut' | 'EarlyAccess' | 'ExclusiveAccess'; collection: string; menu?: string }
    /** The path of a picture or file, or a complete address. One of the files no longer exists. */
    | { kind: 'ExclusiveContent'; asset?: string }
    | { kind: 'FreeForm'; to: string; subtitle: string }
    | { kind: 'Gift'; product: readonly [collection: string, place: number] }
    | { kind: 'Icon'; key: string; body: string; gallery?: readonly string[] }
    | { kind: 'LoyaltyCard'; card: CardHandle }
    | { kind: 'Workshop' }
  );

const once = ['One order per member', 'No returns', 'While it lasts'];

/** Enough old offers to need a second page. */
const pastPreviews = [
  ['Knitwear Weather', 'mens-apparel-knitwear'],
  ['Small Shoes, Large Feelings', 'kids-footwear'],
  ['Shades of Shade', 'eyewear'],
  ['A Seat at the Table', 'tableware'],
  ['Eight Bags for Eight Days', 'bags'],
  ['Tops, from the Top', 'womens-apparel-tops'],
  ['Boots, Again', 'mens-boots'],
  ['Something to Read', 'books'],
  ['By Candlelight', 'candles'],
  ['Dresses for Nowhere', 'womens-dresses'],
  ['Shirts With Opinions', 'mens-apparel-shirts'],
] as const;

/** The offers of the loyalty program, in the order in which the app shows them. */
export const offerRows: readonly OfferRow[] = [
  {
    kind: 'EarlyAccess',
    id: '20101',
    title: 'Spring Preview',
    description: 'The season, a week before everybody else.',
    collection: 'early-access',
    menu: 'related-new',
    picture: 'collections/early-access/1',
    regulations: ['Members only', 'Two pairs per style', 'Ships on release day', 'No price adjustments'],
    isPurchaseable: true,
    created: -3,
    expires: 4,
    tag: 'spring-preview',
  },
  {
    kind: 'EarlyAccess',
    id: '20102',
    title: 'Court Shoes, First Pick',
    description: 'Eight colours, and your size still there.',
    collection: 'mens-sneakers',
    menu: 'related-footwear',
    picture: 'collections/mens-sneakers/2',
    regulations: ['One pair per member', 'Ships within a week'],
    isPurchaseable: true,
    created: -1,
    expires: 2,
  },
  {
    kind: 'EarlyAccess',
    id: '20103',
    title: 'The Linen Edit',
    description: 'Light cloth for long days.',
    collection: 'the-linen-edit',
    picture: 'collections/the-linen-edit/1',
    status: 'EXPIRED',
    created: -44,
    expires: -30,
  },
  {
    kind: 'EarlyAccess',
    id: '20104',
    title: 'Coats Before the Cold',
    description: 'You were early. It shows.',
    collection: 'mens-apparel-outerwear',
    picture: 'collections/mens-apparel-outerwear/1',
    status: 'CLAIMED',
    created: -90,
    expires: -70,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20111',
    title: 'The Archive',
    description: 'Past seasons, well rested.',
    collection: 'archive-access',
    picture: 'collections/archive-access/1',
    regulations: ['Final sale', 'Members of Ember and above'],
    isPurchaseable: true,
    created: -20,
    expires: 40,
    tag: 'll-archive-access',
  },
  {
    kind: 'ExclusiveAccess',
    id: '20112',
    title: 'All Black',
    description: 'Nothing louder than midnight.',
    collection: 'all-black',
    picture: 'collections/all-black/1',
    isPurchaseable: true,
    created: -6,
    expires: 21,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20113',
    title: 'Rain Ready',
    description: 'It did rain.',
    collection: 'rain-ready',
    picture: 'collections/rain-ready/1',
    status: 'EXPIRED',
    created: -60,
    expires: -25,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20115',
    title: 'Friends of the House',
    description: 'Dinner was lovely. So was the discount.',
    collection: 'tableware',
    picture: 'collections/tableware/5',
    status: 'CLAIMED',
    created: -150,
    expires: -120,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20114',
    title: 'Shop Floor Sample Sale',
    description: 'Samples, singles and one very large boot.',
    collection: 'sale',
    picture: 'collections/sale/2',
    created: -2,
    expires: 10,
    code: 'HARBOR24',
    at: 'harbor-street',
  },
  {
    kind: 'CleanOut',
    id: '20121',
    title: 'Last of the Denim',
    description: 'Odd sizes, honest prices.',
    collection: 'denim',
    menu: 'related-clean-out',
    picture: 'collections/denim/1',
    regulations: once,
    isPurchaseable: true,
    created: -5,
    expires: 9,
  },
  {
    kind: 'CleanOut',
    id: '20122',
    title: 'Summer, Swept Up',
    description: 'Gone by the weekend, as promised.',
    collection: 'slides-and-clogs',
    picture: 'collections/slides-and-clogs/1',
    regulations: once,
    status: 'EXPIRED',
    created: -80,
    expires: -50,
  },
  {
    kind: 'CleanOut',
    id: '20123',
    title: 'The Bag Room',
    description: 'You found the one you came for.',
    collection: 'bags',
    picture: 'collections/bags/1',
    regulations: once,
    status: 'CLAIMED',
    created: -70,
    expires: -48,
  },
  {
    kind: 'ExclusiveContent',
    id: '20131',
    title: 'How a Clog Is Carved',
    description: 'Four days, one block of alder and a great deal of sawdust.',
    picture: 'collections/slides-and-clogs/3',
    asset: 'collections/slides-and-clogs/3',
    created: -18,
  },
  {
    kind: 'ExclusiveContent',
    id: '20132',
    title: 'Colour Notes: Indigo',
    description: 'A wallpaper for your phone, dyed by hand.',
    picture: 'collections/denim/5',
    asset: 'collections/denim/5',
    created: -33,
  },
  {
    kind: 'ExclusiveContent',
    id: '20133',
    title: 'A Morning at Canal Yard',
    description: 'Coffee, boxes, and the first customer of the day.',
    picture: 'places/boat',
    asset: 'places/boat',
    created: -51,
  },
  {
    kind: 'ExclusiveContent',
    id: '20136',
    title: 'Ninety-Nine Lanterns',
    description: 'Eight seconds of a Thursday evening in Lantern Lane.',
    picture: 'places/lanterns',
    asset: 'files/lanterns.mp4',
    created: -12,
  },
  {
    kind: 'ExclusiveContent',
    id: '20137',
    title: 'How to Keep a Clog',
    description: 'One page from the workshop. Keep it by the stove, but not on it.',
    picture: 'collections/slides-and-clogs/5',
    asset: 'files/keeping-a-clog.pdf',
    created: -15,
  },
  {
    kind: 'ExclusiveContent',
    id: '20134',
    title: 'Lacing, Seven Ways',
    description: 'A page to keep by the door.',
    picture: 'collections/mens-sneakers/4',
    asset: 'https://www.corla.test/pages/lacing',
    created: -64,
  },
  {
    kind: 'ExclusiveContent',
    id: '20135',
    title: 'The Lost Reel',
    description: 'It was here a minute ago.',
    picture: 'collections/all-black/4',
    created: -77,
  },
  {
    kind: 'FreeForm',
    id: '20141',
    title: 'Bring a Friend',
    subtitle: 'Both of you get the early list.',
    description: 'Come by any store this month with somebody who has never been.',
    cta: 'Find a Store',
    picture: 'collections/gifts/1',
    to: 'corla://corla-webview/locations',
    created: -8,
    expires: 22,
  },
  {
    kind: 'FreeForm',
    id: '20142',
    title: 'The Size Guide, in Person',
    subtitle: 'Fifteen minutes, both feet.',
    cta: 'Read More',
    picture: 'collections/featured-footwear/2',
    to: 'https://www.corla.test/pages/size-guide',
    created: -24,
  },
  {
    kind: 'Gift',
    id: '20151',
    title: 'Something for the Kitchen',
    description: 'A mug, on us. It holds tea as well.',
    picture: 'collections/tableware/1',
    product: ['tableware', 0],
    status: 'CLAIMED',
    created: -120,
  },
  {
    kind: 'Gift',
    id: '20152',
    title: 'Socks, Obviously',
    description: 'For your birthday.',
    picture: 'collections/gifts/3',
    product: ['gifts', 0],
    created: -4,
    expires: 26,
    code: 'SOCKS',
  },
  {
    kind: 'Workshop',
    id: '20181',
    title: 'Carve Your Own',
    description: 'An evening at the bench, a block of alder and somebody who knows how.',
    picture: 'collections/slides-and-clogs/3',
    created: -2,
    expires: 12,
    code: 'ALDER',
  },
  ...icons.flatMap(({ about, gallery, key, name, offer }): OfferRow[] =>
    offer
      ? [
          {
            kind: 'Icon',
            title: name[0],
            description: 'A new icon for your home screen.',
            key,
            body: about[0],
            gallery,
            status: offer.code ? undefined : 'CLAIMED',
            ...offer,
          },
        ]
      : [],
  ),
  {
    kind: 'LoyaltyCard',
    id: '20203',
    title: 'Night Line Card',
    card: 'night',
    status: 'CLAIMED',
    created: -20,
  },
  {
    kind: 'LoyaltyCard',
    id: '20204',
    title: 'Reef Card',
    card: 'reef',
    status: 'CLAIMED',
    created: -60,
    tiers: ['tier__indigo', 'tier__ember', 'tier__black', 'tier__employee'],
  },
  {
    kind: 'LoyaltyCard',
    id: '20201',
    title: 'First Morning Card',
    card: 'dawn',
    status: 'CLAIMED',
    created: -300,
  },
  {
    kind: 'LoyaltyCard',
    id: '20202',
    title: 'Founding Year Card',
    card: 'bond',
    status: 'CLAIMED',
    created: -410,
  },
  ...pastPreviews.map(
    ([title, collection], index): OfferRow => ({
      kind: 'EarlyAccess',
      id: String(20301 + index),
      title,
      description: 'Sold out before breakfast.',
      collection,
      picture: `collections/${collection}/5`,
      status: 'EXPIRED',
      created: -100 - index * 30,
      expires: -95 - index * 30,
    }),
  ),
];
