import type { StoreHandle } from './stores.data';

export type Address = {
  lineOne: string;
  lineTwo: string | null;
  city: string;
  stateCode: string | null;
  zip: string;
  countryCode: string;
  phone: string | null;
  latitude: number;
  longitude: number;
};

const place = (
  lineOne: string,
  city: string,
  countryCode: string,
  latitude: number,
  longitude: number,
): Address => ({
  lineOne,
  lineTwo: null,
  city,
  stateCode: null,
  zip: '',
  countryCode,
  phone: null,
  latitude,
  longitude,
});

export type MomentRow = {
  id: string;
  /** One of the retailer's stores, or another address. */
  at: StoreHandle | Address;
  title: string;
  about: string;
  points: number;
  pictures: readonly [string, ...string[]];
  /** A picture or film that lists show instead of the first picture. */
  cover?: string;
  /** Whether the points are hidden until a member checks in. */
  isSecret?: true;
};

/** The moments: places where members can check in to unlock a story and get points. */
export const momentRows: readonly MomentRow[] = [
  {
    id: '101',
    at: 'harbor-street',
    title: 'The Stair with the Squeak',
    about:
      'Third step from the top. It has been there longer than any of us, and nobody is allowed to mend it.',
    points: 50,
    pictures: ['places/stair', 'collections/featured-footwear/4', 'collections/rain-ready/2'],
  },
  {
    id: '102',
    at: 'canal-yard',
    title: 'Boat Number Nine',
    about:
      'It brought the first delivery in, and then refused to leave. Look for the green door behind the till.',
    points: 50,
    pictures: ['places/boat', 'collections/denim/4'],
  },
  {
    id: '103',
    at: 'lantern-lane',
    title: 'One Hundred Lanterns',
    about: 'Ninety-nine, in truth. Come after dark and count them with us.',
    points: 75,
    pictures: ['places/lanterns', 'collections/the-linen-edit/3'],
    cover: 'files/lanterns.mp4',
  },
  {
    id: '104',
    at: 'west-terrace',
    title: 'Tea on the Terrace',
    about: 'The kettle goes on at four. Bring your own mug, or borrow one that was not supposed to be sold.',
    points: 50,
    pictures: ['places/terrace', 'collections/tableware/2'],
  },
  {
    id: '105',
    at: place('Pier 9', 'New York', 'US', 40.7069, -74.0021),
    title: 'The Locked Cabinet',
    about: 'You have found it. Now you know why we never told anybody.',
    points: 200,
    pictures: ['places/cabinet', 'collections/all-black/3'],
    isSecret: true,
  },
  {
    id: '106',
    at: place('Bridge Stairs, east side', 'New York', 'US', 40.7081, -73.9996),
    title: 'First Light, Twice a Year',
    about:
      'For four minutes the sun stands exactly between the cables. The rest of the year it is just a view.',
    points: 60,
    pictures: ['places/bridge', 'collections/earth-tones/3'],
  },
  {
    id: '107',
    at: place('3-chōme 14, Jingūmae', 'Tokyo', 'JP', 35.6721, 139.7101),
    title: 'The Shortest Queue in Tokyo',
    about: 'One stool, one cup, one very patient barista.',
    points: 80,
    pictures: ['places/counter', 'collections/tableware/4'],
  },
  {
    id: '108',
    at: place('Quai de la Gare 11', 'Paris', 'FR', 48.8371, 2.3742),
    title: 'Boots of the Seine',
    about: 'Somebody leaves a single boot on the wall every spring. Nobody has ever seen who.',
    points: 60,
    pictures: ['places/quay', 'collections/mens-boots/3'],
  },
  {
    id: '109',
    at: place('Kensington Market', 'Toronto', 'CA', 43.6547, -79.4005),
    title: 'The Coat That Travels',
    about: 'Try it on, write down where you wore it, and bring it back.',
    points: 70,
    pictures: ['places/coat-hook', 'collections/mens-apparel-outerwear/2'],
  },
  {
    id: '110',
    at: place('Old Mill Yard', 'Manchester', 'GB', 53.4839, -2.2272),
    title: 'Loom Number Four',
    about: 'Still working, still loud. It weaves the label on the inside of your collar.',
    points: 60,
    pictures: ['places/loom', 'collections/textiles/2'],
  },
  {
    id: '111',
    at: place('Observatory Road', 'Los Angeles', 'US', 34.1184, -118.3004),
    title: 'Two Pairs of Footprints',
    about: 'In the concrete by the west wall. We know whose they are, and we promised.',
    points: 60,
    pictures: ['places/footprints', 'collections/slides-and-clogs/4'],
  },
  {
    id: '112',
    at: place('Wharf 6', 'Chicago', 'US', 41.8917, -87.6086),
    title: 'Ask for the Other Door',
    about: 'It opens from the inside only. Knock twice.',
    points: 150,
    pictures: ['places/other-door', 'collections/rain-ready/3'],
    isSecret: true,
  },
];
