import type { Text } from '@services/seed/data/collections.data';

export type Section = {
  title?: Text;
  text?: Text;
  /** Of a table's columns. */
  heads?: readonly Text[];
  rows?: readonly (readonly string[])[];
};

export type SitePage = { title: Text; sections: readonly Section[] };

const contact: Section = {
  title: ['Write to us', 'お問い合わせ'],
  text: ['We answer every letter within one working day.', '1営業日以内にお返事いたします。'],
};

const law = (title: Text, text: Text): SitePage => ({ title, sections: [{ text }, contact] });

const letterSizes = ['XS', 'S', 'M', 'L', 'XL', 'XXL'];

/** Measures in centimetres, each a step above the last. */
const toRows = (sizes: readonly string[], ...measures: (readonly [smallest: number, step: number])[]) =>
  sizes.map((size, index) => [size, ...measures.map(([smallest, step]) => String(smallest + index * step))]);

/** The retailer's own pages, by their handles. */
export const sitePages: Readonly<Record<string, SitePage>> = {
  'Corla-loyalty-program': {
    title: ['Corla Loyalty', 'Corlaロイヤルティ'],
    sections: [
      {
        title: ['Points', 'ポイント'],
        text: [
          'You earn one point for each dollar. Points are pending for 30 days, in case something comes back.',
          'お買い物ごとにポイントが貯まります。返品に備え、30日間は仮ポイントとなります。',
        ],
      },
      {
        title: ['Tiers', 'ランク'],
        text: [
          'Linen, Indigo, Ember and Black: each tier opens collections and drawings of its own.',
          'リネン、インディゴ、エンバー、ブラック。ランクごとに限定コレクションと抽選をご用意しています。',
        ],
      },
      {
        title: ['Moments', 'モーメント'],
        text: [
          'Check in where something is going on, and collect it.',
          'イベント会場でチェックインして集めましょう。',
        ],
      },
    ],
  },
  faq: {
    title: ['Questions', 'よくあるご質問'],
    sections: [
      {
        title: ['When will my order arrive?', 'いつ届きますか？'],
        text: ['Most parcels take three to five working days.', '通常3〜5営業日でお届けします。'],
      },
      {
        title: ['Can I change my order?', '注文を変更できますか？'],
        text: ['Within an hour, yes: write to us.', '1時間以内でしたら承ります。お問い合わせください。'],
      },
      contact,
    ],
  },
  'returns-exchanges': {
    title: ['Returns and Exchanges', '返品・交換'],
    sections: [
      {
        text: [
          'Send back what you don’t love within 30 days. What was won in a drawing stays yours.',
          '30日以内でしたら返品を承ります。抽選で当選された商品は対象外です。',
        ],
      },
      contact,
    ],
  },
  returns: {
    title: ['Start a return', '返品のお手続き'],
    sections: [{ text: ['Choose what comes back, and why.', '返品する商品と理由をお選びください。'] }],
  },
  'returns-center': {
    title: ['Returns Centre', '返品センター'],
    sections: [
      { text: ['Print a label, and drop the parcel off.', 'ラベルを印刷し、荷物をお預けください。'] },
    ],
  },
  locations: {
    title: ['Our stores', '店舗一覧'],
    sections: [
      {
        rows: [
          ['Harbor Street', 'New York'],
          ['Canal Yard', 'London'],
          ['Lantern Lane', 'Tokyo'],
          ['West Terrace', 'Los Angeles'],
        ],
      },
    ],
  },
  'gift-cards': {
    title: ['Gift Cards', 'ギフトカード'],
    sections: [
      {
        text: [
          'Always the right size. Buy one in any of our stores, for any amount.',
          'いつでもぴったりのサイズ。各店舗で、お好きな金額でお求めいただけます。',
        ],
      },
    ],
  },
  contact: { title: ['Contact Us', 'お問い合わせ'], sections: [contact] },
  'terms-and-conditions': law(
    ['Terms and Conditions', '利用規約'],
    ['What you and we agree to when you shop with us.', 'お買い物の際のお約束です。'],
  ),
  'loyalty-terms': law(
    ['Loyalty Terms', 'ロイヤルティ会員規約'],
    ['How points are earned, kept and used.', 'ポイントの獲得・保有・利用について。'],
  ),
  'privacy-statement': law(
    ['Privacy Statement', 'プライバシーポリシー'],
    ['What we know of you, and what we do with it.', 'お客様の情報の取り扱いについて。'],
  ),
  'california-privacy-statement': law(
    ['California Privacy Statement', 'カリフォルニア州プライバシーポリシー'],
    ['Your rights if you live in California.', 'カリフォルニア州にお住まいの方の権利について。'],
  ),
  'cookie-policy': law(
    ['Cookie Policy', 'Cookieポリシー'],
    ['Which cookies we set, and how to refuse them.', '使用するCookieと拒否の方法について。'],
  ),
  'data-request-form': law(
    ['Data Request Form', '個人データに関するお申し込み'],
    ['Ask for your data, or have it deleted.', 'データの開示または削除をお申し込みいただけます。'],
  ),
  'specified-commercial-transactions': law(
    ['Legal Notice', '特定商取引法に基づく表記'],
    ['The seller, the prices and the terms of payment.', '販売業者、販売価格、お支払いについて。'],
  ),
  'nibbet-rewards': {
    title: ['Nibbet Rewards', 'Nibbetリワード'],
    sections: [
      { text: ['Ten desserts, and the next one is on us.', 'デザート10個で、次の1個をプレゼント。'] },
    ],
  },
  lacing: {
    title: ['Lacing, Seven Ways', '7通りの靴ひもの結び方'],
    sections: [
      {
        title: ['Straight', 'まっすぐ'],
        text: [
          'In at the left, out at the right, and no looking back.',
          '左から入れて、右へ。振り返らずに。',
        ],
      },
      {
        title: ['Crossed', 'クロス'],
        text: ['The one you know. It is still the best.', 'おなじみの結び方。やはり一番です。'],
      },
      {
        title: ['The other five', '残りの5つ'],
        text: ['Ask in a store. We like to show them.', '店舗でお尋ねください。喜んでお見せします。'],
      },
    ],
  },
  'size-guide': {
    title: ['The Size Guide, in Person', '店舗でのサイズ測定'],
    sections: [
      {
        text: [
          'Come by, take off your shoes, stay for the coffee. It takes fifteen minutes.',
          'ご来店のうえ、靴を脱いで、コーヒーをどうぞ。15分ほどで終わります。',
        ],
      },
    ],
  },
  'size-conversion-tops': {
    title: ['Tops', 'トップス'],
    sections: [
      {
        heads: [
          ['US', 'US'],
          ['Chest, cm', '胸囲（cm）'],
          ['Sleeve, cm', '袖丈（cm）'],
        ],
        rows: toRows(letterSizes, [86, 6], [80, 2]),
      },
    ],
  },
  'size-conversion-bottoms': {
    title: ['Bottoms', 'ボトムス'],
    sections: [
      {
        heads: [
          ['US', 'US'],
          ['Waist, cm', 'ウエスト（cm）'],
          ['Hip, cm', 'ヒップ（cm）'],
        ],
        rows: toRows(letterSizes, [70, 6], [90, 6]),
      },
    ],
  },
  'size-conversion-footwear': {
    title: ['Footwear', 'シューズ'],
    sections: [
      {
        heads: [
          ['US Mens', 'US メンズ'],
          ['EU', 'EU'],
          ['cm', 'cm'],
        ],
        rows: [
          ['6', '38.5', '24'],
          ['7', '40', '25'],
          ['8', '41', '26'],
          ['9', '42.5', '27'],
          ['10', '44', '28'],
          ['11', '45', '29'],
          ['12', '46', '30'],
        ],
      },
    ],
  },
};
