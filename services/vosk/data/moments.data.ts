import type { StoreHandle } from './stores.data';

/** Places worth a detour: whoever comes by and checks in unlocks the story, and gets the points. */
export const momentRows = [
  {
    id: '101',
    at: 'harbor-street',
    title: 'The Stair with the Squeak',
    about:
      'Third step from the top. It has been there longer than any of us, and nobody is allowed to mend it.',
    points: 50,
    pictures: [
      'collections/featured-footwear/1',
      'collections/featured-footwear/4',
      'collections/rain-ready/2',
    ],
  },
  {
    id: '102',
    at: 'canal-yard',
    title: 'Boat Number Nine',
    about:
      'It brought the first delivery in, and then refused to leave. Look for the green door behind the till.',
    points: 50,
    pictures: ['collections/denim/3', 'collections/denim/4'],
  },
  {
    id: '103',
    at: 'lantern-lane',
    title: 'One Hundred Lanterns',
    about: 'Ninety-nine, in truth. Come after dark and count them with us.',
    points: 75,
    pictures: ['collections/the-linen-edit/2', 'collections/the-linen-edit/3'],
  },
  {
    id: '104',
    at: 'west-terrace',
    title: 'Tea on the Terrace',
    about: 'The kettle goes on at four. Bring your own mug, or borrow one that was not supposed to be sold.',
    points: 50,
    pictures: ['collections/tableware/2', 'collections/home/1'],
  },
] as const satisfies readonly {
  id: string;
  at: StoreHandle;
  title: string;
  about: string;
  points: number;
  pictures: readonly [string, ...string[]];
}[];
