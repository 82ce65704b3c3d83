import type { LocalizedText } from '../localizedText';

/** The tiers of the loyalty program. Tiers without points cannot be reached, but are given to members. */
export const tiers = [
  { handle: 'tier__linen', name: ['Linen', 'リネン'], points: 0, main: '#B9A88C', second: '#5D4433' },
  {
    handle: 'tier__indigo',
    name: ['Indigo', 'インディゴ'],
    points: 1000,
    main: '#3D5474',
    second: '#EBC98F',
  },
  { handle: 'tier__ember', name: ['Ember', 'エンバー'], points: 5000, main: '#A64B2E', second: '#F1DFA4' },
  {
    handle: 'tier__black',
    name: ['Black', 'ブラック'],
    points: undefined,
    main: '#000000',
    second: '#C9A25B',
  },
  {
    handle: 'tier__employee',
    name: ['Team', 'チーム'],
    points: undefined,
    main: '#24483C',
    second: '#C5D3C6',
  },
] as const satisfies readonly {
  handle: string;
  name: LocalizedText;
  points: number | undefined;
  main: string;
  second: string;
}[];

/** The designs of members' cards: one for each tier, and some that members get with an offer. */
export const cards = [
  ...tiers,
  { handle: 'night', main: '#1E2233', second: '#F2C6A0' },
  { handle: 'reef', main: '#1F6F78', second: '#F4D9C6' },
  { handle: 'dawn', main: '#6C5B8E', second: '#F6C9B4' },
  { handle: 'bond', main: '#7B2F3B', second: '#EFD3B0' },
] as const;

export type CardHandle = (typeof cards)[number]['handle'];

export const programs = [
  { handle: 'special_program__friends_and_family', name: ['Friends & Family', 'フレンズ＆ファミリー'] },
  {
    handle: 'special_program__friends_of_the_brand',
    name: ['Friends of the Brand', 'フレンズ・オブ・ザ・ブランド'],
  },
  { handle: 'special_program__founders', name: ['Founders', 'ファウンダーズ'] },
  { handle: 'special_program__students', name: ['Students', 'スチューデント'] },
] as const satisfies readonly { handle: string; name: LocalizedText }[];

export const interests = [
  { handle: 'interest__footwear', name: ['Footwear', 'フットウェア'] },
  { handle: 'interest__fashion', name: ['Fashion', 'ファッション'] },
  { handle: 'interest__music', name: ['Music', '音楽'] },
  { handle: 'interest__sports', name: ['Sports', 'スポーツ'] },
  { handle: 'interest__cars', name: ['Cars', '車'] },
  { handle: 'interest__collectibles', name: ['Collectibles', 'コレクティブル'] },
  { handle: 'interest__entertainment', name: ['Entertainment', 'エンターテインメント'] },
  { handle: 'interest__food_and_beverage', name: ['Food & Beverage', 'フード＆ドリンク'] },
] as const satisfies readonly { handle: string; name: LocalizedText }[];

/** The counted actions that lead to achievements, with the links of the achievements' cards. */
const countedActions = {
  birthdays: '/account/personal-details',
  entries: '/drawings',
  moments: '/id/moments',
  orders: '/shop',
  quizzes: null,
  visits: '/id/moments',
} as const;

const achievement = (
  name: string,
  counts: keyof typeof countedActions,
  required: number,
  points: number,
  texts: { name: LocalizedText; about: LocalizedText },
) => ({
  handle: `achievement__${name}`,
  counts,
  required,
  points,
  link: countedActions[counts],
  ...texts,
});

export const achievements = [
  achievement('first_order', 'orders', 1, 100, {
    name: ['First Steps', 'はじめの一歩'],
    about: ['Place your first order.', '初めてのご注文。'],
  }),
  achievement('five_orders', 'orders', 5, 250, {
    name: ['Regular', '常連'],
    about: ['Place five orders.', '5回のご注文。'],
  }),
  achievement('store_visit', 'visits', 1, 150, {
    name: ['In Person', '店舗へ'],
    about: ['Visit one of our stores.', '店舗へのご来店。'],
  }),
  achievement('first_drawing', 'entries', 1, 50, {
    name: ['Fingers Crossed', '幸運を祈って'],
    about: ['Enter your first drawing.', '初めての抽選への参加。'],
  }),
  achievement('birthday', 'birthdays', 1, 100, {
    name: ['Another Lap', '誕生日'],
    about: ['Celebrate a birthday with us.', 'お誕生日をご一緒に。'],
  }),
  achievement('style_quiz', 'quizzes', 1, 75, {
    name: ['Know Thyself', '自分を知る'],
    about: ['Finish the style quiz.', 'スタイル診断を完了。'],
  }),
  achievement('all_stores', 'moments', 4, 400, {
    name: ['House Call', '全店訪問'],
    about: ['Check in at four of our stores.', '4つの店舗でチェックイン。'],
  }),
  achievement('ten_drawings', 'entries', 10, 200, {
    name: ['Undeterred', '不屈'],
    about: ['Enter ten drawings.', '抽選に10回参加。'],
  }),
  achievement('twenty_orders', 'orders', 20, 500, {
    name: ['Part of the Furniture', 'お店の顔'],
    about: ['Place twenty orders.', '20回のご注文。'],
  }),
  achievement('first_moment', 'moments', 1, 75, {
    name: ['The Scenic Route', '寄り道上手'],
    about: ['Check in at your first moment.', '初めてのモーメントでチェックイン。'],
  }),
  achievement('ten_orders', 'orders', 10, 350, {
    name: ['Creature of Habit', '習慣の力'],
    about: ['Place ten orders.', '10回のご注文。'],
  }),
  achievement('five_drawings', 'entries', 5, 100, {
    name: ['Hope Springs', '希望は尽きない'],
    about: ['Enter five drawings.', '抽選に5回参加。'],
  }),
  achievement('ten_visits', 'visits', 10, 300, {
    name: ['Knows Where the Kettle Is', '店員より詳しい'],
    about: ['Visit our stores ten times.', '店舗へ10回のご来店。'],
  }),
  achievement('eight_moments', 'moments', 8, 600, {
    name: ['Well Travelled', '旅慣れた人'],
    about: ['Check in at eight moments.', '8つのモーメントでチェックイン。'],
  }),
];

/** The slides that a new shopper sees at the first start. */
export const slides = [
  {
    title: ['New every Thursday', '毎週木曜に新作'],
    about: [
      'Shoes and good things from makers big and small.',
      '大小さまざまなブランドの靴や服、小物が揃います。',
    ],
  },
  {
    title: ['Members first', 'まずはメンバーから'],
    about: ['Early access, drawings and points on every order.', '先行販売や抽選、ご注文ごとのポイントも。'],
  },
  {
    title: ['Your size, remembered', 'サイズは覚えておきます'],
    about: ['Tell us once. We will have it ready.', '一度お知らせいただければ、次からご用意しておきます。'],
  },
  {
    title: ['Find us on the street', 'お店で会いましょう'],
    about: ['Moments and rewards wait in every store.', 'どの店舗にも、特別な体験と特典をご用意しています。'],
  },
] as const satisfies readonly { title: LocalizedText; about: LocalizedText }[];

/** Images at the top of a collection that lead to another collection. */
export const touts = [
  {
    on: 'mens-footwear',
    to: 'slides-and-clogs',
    title: ['Off Duty', 'オフの日に'],
    about: ['Slides and clogs', 'スライドとクロッグ'],
  },
  {
    on: 'womens-footwear',
    to: 'slides-and-clogs',
    title: ['Off Duty', 'オフの日に'],
    about: ['Slides and clogs', 'スライドとクロッグ'],
  },
  {
    on: 'mens-apparel',
    to: 'the-linen-edit',
    title: ['The Linen Edit', 'リネンセレクション'],
    about: ['Light cloth for long days', '長い一日に、軽やかな布を'],
  },
  {
    on: 'womens-apparel',
    to: 'womens-dresses',
    title: ['One and Done', '一枚で決まる'],
    about: ['Dresses', 'ドレス'],
  },
  {
    on: 'new-arrivals',
    to: 'earth-tones',
    title: ['Earth Tones', 'アースカラー'],
    about: ['Colours that get along', 'なじみ合う色'],
  },
  {
    on: 'sale',
    to: 'gifts',
    title: ['Gifts', 'ギフト'],
    about: ['Small things that land well', '喜ばれる小さな贈り物'],
  },
] as const satisfies readonly { on: string; to: string; title: LocalizedText; about: LocalizedText }[];
