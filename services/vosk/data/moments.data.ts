/*
 * Holds the places where members check in, as static rows that are built once when the module
 * loads. A row is located either by a store's handle or by a full address, which the small helper
 * builds for places that are not stores. Rows name their images by path, and the members' records
 * refer to rows by id, so a changed id or path must be changed on the other side as well.
 */
import type { LocalizedText } from '@services/seed/localizedText';
import type { StoreHandle } from './stores.data';

/**
 * The nullable parts must still be present as null, since none of the fields is optional. An
 * address written by hand therefore has to list all nine.
 */
export type Address = {
  lineOne: string;
  lineTwo: string | null;
  city: string;
  stateCode: string | null;
  zip: string;
  countryCode: string;
  phone: string | null;
  /**
   * Decimal degrees, with south and west negative: New York has the longitude -74.0021, and Tokyo
   * 139.7101.
   */
  latitude: number;
  longitude: number;
};

/**
 * Fills in the parts that these addresses don't have, so that a row gives only five values.
 * Latitude comes before longitude. Both are plain numbers, so swapping them still compiles but
 * moves the place: 'Pier 9' must be passed as 40.7069, -74.0021. As a const, the helper has to
 * stay above the rows, which call it while the module loads.
 */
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
  /**
   * A member's record pairs this id with the days since the check-in: ['101', 46] means the first
   * row, 46 days ago. Renaming an id would leave such pairs without a row.
   */
  id: string;
  /** One of the retailer's stores, or another address. */
  at: StoreHandle | Address;
  title: LocalizedText;
  about: LocalizedText;
  /**
   * Required for secret moments too, so the row always has the real number. "isSecret" is only a
   * flag beside it: row 105 has 200 points and is marked as secret.
   */
  points: number;
  /**
   * The tuple type demands at least one image, so the first can be read without a check, and an
   * empty list doesn't compile. Paths have no extension here, unlike a cover such as
   * 'files/lanterns.mp4'.
   */
  pictures: readonly [string, ...string[]];
  /** An image or video that lists show instead of the first image. */
  cover?: string;
  /** Whether the points are hidden until a member checks in. */
  isSecret?: true;
};

/** The moments: places where members can check in to unlock a story and get points. */
export const momentRows: readonly MomentRow[] = [
  {
    id: '101',
    at: 'harbor-street',
    title: ['The Stair with the Squeak', 'きしむ階段'],
    about: [
      'Third step from the top. It has been there longer than any of us, and nobody is allowed to mend it.',
      '上から3段目。私たちの誰よりも古くからあり、直すことは許されていません。',
    ],
    points: 50,
    pictures: ['places/stair', 'collections/featured-footwear/4', 'collections/rain-ready/2'],
  },
  {
    id: '102',
    at: 'canal-yard',
    title: ['Boat Number Nine', '9番のボート'],
    about: [
      'It brought the first delivery in, and then refused to leave. Look for the green door behind the till.',
      '最初の荷物を運んできたまま、帰ろうとしません。レジの奥の緑の扉が目印です。',
    ],
    points: 50,
    pictures: ['places/boat', 'collections/denim/4'],
  },
  {
    id: '103',
    at: 'lantern-lane',
    title: ['One Hundred Lanterns', '百のランタン'],
    about: [
      'Ninety-nine, in truth. Come after dark and count them with us.',
      '本当は99です。日が暮れたら、一緒に数えましょう。',
    ],
    points: 75,
    pictures: ['places/lanterns', 'collections/the-linen-edit/3'],
    cover: 'files/lanterns.mp4',
  },
  {
    id: '104',
    at: 'west-terrace',
    title: ['Tea on the Terrace', 'テラスでお茶を'],
    about: [
      'The kettle goes on at four. Bring your own mug, or borrow one that was not supposed to be sold.',
      'お湯を沸かすのは4時。マグカップはご持参ください。非売品のものもお貸しします。',
    ],
    points: 50,
    pictures: ['places/terrace', 'collections/tableware/2'],
  },
  {
    id: '105',
    at: place('Pier 9', 'New York', 'US', 40.7069, -74.0021),
    title: ['The Locked Cabinet', '鍵のかかった戸棚'],
    about: [
      'You have found it. Now you know why we never told anybody.',
      '見つけましたね。誰にも話さなかった理由が、おわかりでしょう。',
    ],
    points: 200,
    pictures: ['places/cabinet', 'collections/all-black/3'],
    isSecret: true,
  },
  {
    id: '106',
    at: place('Bridge Stairs, east side', 'New York', 'US', 40.7081, -73.9996),
    title: ['First Light, Twice a Year', '年に2度の朝日'],
    about: [
      'For four minutes the sun stands exactly between the cables. The rest of the year it is just a view.',
      '太陽がケーブルのちょうど間に来るのは4分間だけ。あとは一年中、ただのいい眺めです。',
    ],
    points: 60,
    pictures: ['places/bridge', 'collections/earth-tones/3'],
  },
  {
    id: '107',
    at: place('3-chōme 14, Jingūmae', 'Tokyo', 'JP', 35.6721, 139.7101),
    title: ['The Shortest Queue in Tokyo', '東京でいちばん短い行列'],
    about: [
      'One stool, one cup, one very patient barista.',
      '椅子ひとつ、カップひとつ、とても気長なバリスタがひとり。',
    ],
    points: 80,
    pictures: ['places/counter', 'collections/tableware/4'],
  },
  {
    id: '108',
    at: place('Quai de la Gare 11', 'Paris', 'FR', 48.8371, 2.3742),
    title: ['Boots of the Seine', 'セーヌのブーツ'],
    about: [
      'Somebody leaves a single boot on the wall every spring. Nobody has ever seen who.',
      '毎年春になると、誰かが塀の上にブーツを片方だけ置いていきます。その姿を見た人はいません。',
    ],
    points: 60,
    pictures: ['places/quay', 'collections/mens-boots/3'],
  },
  {
    id: '109',
    at: place('Kensington Market', 'Toronto', 'CA', 43.6547, -79.4005),
    title: ['The Coat That Travels', '旅するコート'],
    about: [
      'Try it on, write down where you wore it, and bring it back.',
      '羽織って出かけ、行き先を書きとめて、また返しにきてください。',
    ],
    points: 70,
    pictures: ['places/coat-hook', 'collections/mens-apparel-outerwear/2'],
  },
  {
    id: '110',
    at: place('Old Mill Yard', 'Manchester', 'GB', 53.4839, -2.2272),
    title: ['Loom Number Four', '4番の織機'],
    about: [
      'Still working, still loud. It weaves the label on the inside of your collar.',
      '今も現役、今もにぎやか。あなたの襟の内側にあるラベルを織っています。',
    ],
    points: 60,
    pictures: ['places/loom', 'collections/textiles/2'],
  },
  {
    id: '111',
    at: place('Observatory Road', 'Los Angeles', 'US', 34.1184, -118.3004),
    title: ['Two Pairs of Footprints', 'ふたり分の足あと'],
    about: [
      'In the concrete by the west wall. We know whose they are, and we promised.',
      '西の壁ぎわのコンクリートに。誰のものかは、約束なので言えません。',
    ],
    points: 60,
    pictures: ['places/footprints', 'collections/slides-and-clogs/4'],
  },
  {
    id: '112',
    at: place('Wharf 6', 'Chicago', 'US', 41.8917, -87.6086),
    title: ['Ask for the Other Door', 'もうひとつの扉'],
    about: ['It opens from the inside only. Knock twice.', '内側からしか開きません。2回ノックしてください。'],
    points: 150,
    pictures: ['places/other-door', 'collections/rain-ready/3'],
    isSecret: true,
  },
];
