import type { LocalizedText } from '../localizedText';
import type { TierHandle } from './customers.data';

/** An app icon that members can unlock. The loyalty back-end and the shop both have a record of it. */
type IconRow = {
  /** The key by which the app finds the icon's image. */
  key: string;
  name: LocalizedText;
  about: LocalizedText;
  /** The offer that unlocks the icon, and its age in days. The app's default icon has no offer. */
  offer?: { id: string; created: number; tiers?: readonly TierHandle[]; code?: string };
  gallery?: readonly string[];
};

export const icons: readonly IconRow[] = [
  {
    key: 'corla__original',
    name: ['The Corla Box Logo', 'Corlaボックスロゴ'],
    about: [
      'On every box, bag and door since the first shoebox.',
      '最初の靴箱から、すべての箱とバッグと扉に。',
    ],
  },
  {
    key: 'House__Sunrise__v1',
    name: ['Sunrise', 'サンライズ'],
    about: ['The classic, at dawn.', 'いつものアイコンを、夜明けの色で。'],
    offer: { id: '20161', created: -200 },
  },
  {
    key: 'House__Indigo__v1',
    name: ['Indigo', 'インディゴ'],
    about: [
      'Dyed by hand, eleven times over, in a vat that is older than the shop. The twelfth dip was a mistake and looked better.',
      '店よりも古い藍甕で、11回の手染め。12回目は間違いでしたが、そのほうが素敵でした。',
    ],
    offer: { id: '20162', created: -140 },
    gallery: ['collections/denim/1', 'collections/denim/3', 'collections/denim/5'],
  },
  {
    key: 'House__Ember__v1',
    name: ['Ember', 'エンバー'],
    about: ['Still warm.', 'まだ温かい。'],
    offer: { id: '20163', created: -2, tiers: ['tier__ember', 'tier__black', 'tier__employee'] },
  },
  {
    key: 'Nibbet__Sundae__v1',
    name: ['Sundae', 'サンデー'],
    about: ['The cherry is load-bearing.', 'さくらんぼが支えています。'],
    offer: { id: '20172', created: -1, code: 'SUNDAE' },
  },
  {
    key: 'With__Hana_Mori__v1',
    name: ['With Hana Mori', 'Hana Moriとともに'],
    about: [
      'Drawn on the back of a receipt in Kyoto, over two bowls of noodles. We kept the receipt.',
      '京都のうどん屋で、レシートの裏に描かれました。レシートは大切に保管しています。',
    ],
    offer: { id: '20164', created: -61 },
    gallery: ['collections/tableware/2', 'collections/home/2'],
  },
  {
    key: 'City__New_York__v1',
    name: ['New York', 'ニューヨーク'],
    about: ['For whoever came by in the rain.', '雨の日にお越しくださった方へ。'],
    offer: { id: '20165', created: -88 },
  },
  {
    key: 'City__Tokyo__v1',
    name: ['Tokyo', '東京'],
    about: ['Last train, first shop.', '終電のあと、一番乗りで。'],
    offer: { id: '20166', created: -93 },
  },
  {
    key: 'Store__Harbor_Street__v1',
    name: ['Harbor Street', 'ハーバーストリート'],
    about: ['The door with the bell.', 'ベルの鳴る扉。'],
    offer: { id: '20167', created: -120 },
  },
  {
    key: 'Season__Summer_2026',
    name: ['Summer 2026', 'サマー2026'],
    about: ['It was a good one.', 'いい夏でした。'],
    offer: { id: '20168', created: -150 },
  },
  {
    key: 'Season__Winter_2025',
    name: ['Winter 2025', 'ウィンター2025'],
    about: ['Bring a scarf.', 'マフラーをお忘れなく。'],
    offer: { id: '20169', created: -330 },
  },
  {
    key: 'Lunar_New_Year_2026',
    name: ['Lunar New Year 2026', '旧正月2026'],
    about: ['Two trips to the market, one red envelope.', '市場へ2回、お年玉袋を1つ。'],
    offer: { id: '20170', created: -290 },
  },
  {
    key: 'Nibbet__Cookie__v1',
    name: ['Cookie', 'クッキー'],
    about: ['Baked at six, gone by nine.', '6時に焼いて、9時には売り切れ。'],
    offer: { id: '20171', created: -210 },
  },
];
