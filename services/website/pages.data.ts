import type { LocalizedText } from '@services/seed/localizedText';
import { storeRows } from '@services/vosk/data/stores.data';

export type Section = {
  title?: LocalizedText;
  text?: LocalizedText;
  /** The titles of a table's columns. */
  columnTitles?: readonly LocalizedText[];
  rows?: readonly (readonly string[])[];
};

export type SitePage = { title: LocalizedText; sections: readonly Section[] };

const contact: Section = {
  title: ['Write to us', 'お問い合わせ'],
  text: [
    'customerservice@corla.com. We answer every letter within one working day.',
    'customerservice@corla.com まで。1営業日以内にお返事いたします。',
  ],
};

type Clause = readonly [title: LocalizedText, text: LocalizedText];

const createLegalPage = (title: LocalizedText, ...clauses: readonly Clause[]): SitePage => ({
  title,
  sections: [...clauses.map(([heading, text]) => ({ title: heading, text })), contact],
});

const letterSizes = ['XS', 'S', 'M', 'L', 'XL', 'XXL'];

/** Creates the rows of a size table in centimeters. Each measurement grows by a step from size to size. */
const toRows = (sizes: readonly string[], ...measures: (readonly [smallest: number, step: number])[]) =>
  sizes.map((size, index) => [size, ...measures.map(([smallest, step]) => String(smallest + index * step))]);

/** The pages of the retailer's web site, by their handles. */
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
        text: [
          'Most parcels take three to five working days. Once yours is on its way, the order in the app shows where it is.',
          '通常3〜5営業日でお届けします。発送後は、アプリのご注文詳細から荷物の場所をご確認いただけます。',
        ],
      },
      {
        title: ['Can I change my order?', '注文を変更できますか？'],
        text: ['Within an hour, yes: write to us.', '1時間以内でしたら承ります。お問い合わせください。'],
      },
      {
        title: ['What if it doesn’t fit?', 'サイズが合わなかったら？'],
        text: [
          'Send it back within 30 days. Open the order, choose what returns, and print the label.',
          '発送日を含む14日以内にご返送ください。ご注文を開き、返品する商品を選んで、ラベルを印刷します。',
        ],
      },
      {
        title: ['When do my points count?', 'ポイントはいつ使えますか？'],
        text: [
          '30 days after the order, when nothing can come back any more. Until then they are pending.',
          'ご注文の30日後、返品期間が終わってからです。それまでは仮ポイントとなります。',
        ],
      },
      {
        title: ['How do I know whether I won a drawing?', '抽選の結果はどこで分かりますか？'],
        text: [
          'Look under My Drawings once it has ended. We also ring, if you let us.',
          '抽選の終了後、「My Drawings」でご確認ください。通知をオンにすると、お知らせもお送りします。',
        ],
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
          '発送日を含む14日以内でしたら返品を承ります。抽選で当選された商品は対象外です。',
        ],
      },
      {
        title: ['How it goes back', 'ご返送の方法'],
        text: [
          'Open the order in the app and choose what returns. Print the label, and drop the parcel off anywhere it says.',
          'アプリでご注文を開き、返品する商品をお選びください。ラベルを印刷し、記載の窓口に荷物をお預けください。',
        ],
      },
      {
        title: ['Your money', 'ご返金'],
        text: [
          'It is on its way as soon as the parcel has reached us, by the road on which it came.',
          '荷物が届きしだい、お支払いいただいた方法でご返金いたします。',
        ],
      },
      {
        title: ['Another size', 'サイズの交換'],
        text: [
          'Order the one that fits, and send the other back. That way nobody else takes it first.',
          '合うサイズを先にご注文のうえ、もう一方をご返送ください。売り切れる前に確保できます。',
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
        rows: storeRows.flatMap(({ address, hours, name }) =>
          address ? [[name, address.city, hours.join('–')]] : [],
        ),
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
  'terms-and-conditions': createLegalPage(
    ['Terms and Conditions', '利用規約'],
    [
      ['Orders', 'ご注文'],
      [
        'An order counts once we have confirmed it by email. For an hour after that you can still change it.',
        'ご注文は、確認メールの送信をもって成立します。その後1時間以内でしたら変更を承ります。',
      ],
    ],
    [
      ['Prices', '価格'],
      [
        'You pay the price that the app showed when you ordered. Shipping and taxes are added at checkout.',
        'ご注文時にアプリに表示された価格でご購入いただけます。送料と税金はお支払い時に加算されます。',
      ],
    ],
    [
      ['Drawings', '抽選'],
      [
        'Each member enters a drawing once. The winners are drawn by lot, and nothing but luck counts.',
        '応募は、おひとりさま1回限りです。当選者は無作為の抽選で決まります。',
      ],
    ],
    [
      ['Returns', '返品'],
      [
        'You have 30 days to send something back, unworn and with its labels. What was won in a drawing stays yours.',
        '未使用でタグの付いた商品に限り、発送日を含む14日以内の返品を承ります。抽選で当選された商品は対象外です。',
      ],
    ],
  ),
  'loyalty-terms': createLegalPage(
    ['Loyalty Terms', 'ロイヤルティ会員規約'],
    [
      ['Earning', 'ポイントの獲得'],
      [
        'One point for every dollar that you spend, before shipping and taxes. Check-ins and achievements add to them.',
        '送料と税金を除くお買い物金額に応じてポイントが貯まります。チェックインや実績の達成でも獲得できます。',
      ],
    ],
    [
      ['Keeping', 'ポイントの有効期限'],
      [
        'Points are pending for 30 days, and are then kept for a year from your last order. Whatever you return takes its points along.',
        'ポイントは30日間の仮ポイント期間を経て、最後のご注文から一年間有効です。返品された分は差し引かれます。',
      ],
    ],
    [
      ['Your account', 'アカウント'],
      [
        'A membership belongs to one person. If you have ended up with two, link them in the app.',
        '会員資格はご本人のみ有効です。アカウントが2つある場合は、アプリで連携できます。',
      ],
    ],
  ),
  'privacy-statement': createLegalPage(
    ['Privacy Statement', 'プライバシーポリシー'],
    [
      ['What we know of you', 'お預かりする情報'],
      [
        'What you have told us: your name, your addresses, your sizes. And what you have done here: your orders, favorites and drawings.',
        'お名前、ご住所、サイズなど、ご登録いただいた情報と、ご注文、お気に入り、抽選への応募の記録です。',
      ],
    ],
    [
      ['What we do with it', '利用の目的'],
      [
        'We send your parcels, keep your points, and show you what may fit. We do not sell it to anybody.',
        '商品のお届け、ポイントの管理、おすすめの表示に利用します。第三者に販売することはありません。',
      ],
    ],
    [
      ['Where you are', '位置情報'],
      [
        'The app asks before it looks. It needs to know only when you check in, and you can switch it off in App Settings.',
        '許可をいただいた場合にのみ、チェックインなどに利用します。「アプリの設定」でいつでもオフにできます。',
      ],
    ],
    [
      ['How long', '保存期間'],
      [
        'As long as you have an account. You can delete it under Personal Details, and what we know goes with it.',
        'アカウントをお持ちのあいだ保存します。「お客様情報」からアカウントを削除すると、情報も削除されます。',
      ],
    ],
  ),
  'california-privacy-statement': createLegalPage(
    ['California Privacy Statement', 'カリフォルニア州プライバシーポリシー'],
    [
      ['Your rights', 'お客様の権利'],
      [
        'If you live in California, you may see what we know of you, have it corrected, and have it deleted.',
        'カリフォルニア州にお住まいの方は、ご自身の情報の開示、訂正、削除を請求できます。',
      ],
    ],
    [
      ['No price on them', '不利益な取り扱いの禁止'],
      [
        'Whoever uses these rights pays the same, and waits no longer for a parcel.',
        '権利を行使されても、価格やサービスに違いはありません。',
      ],
    ],
  ),
  'cookie-policy': createLegalPage(
    ['Cookie Policy', 'Cookieポリシー'],
    [
      ['Those we need', '必要なCookie'],
      [
        'They remember your bag, your region, and that you are signed in.',
        'バッグの中身、地域、サインインの状態を保存します。',
      ],
    ],
    [
      ['Those we would like', '任意のCookie'],
      [
        'They tell us which pages are read, so that we write more of those. Your browser’s settings turn them off.',
        'どのページが読まれているかを知るために使用します。ブラウザの設定で無効にできます。',
      ],
    ],
  ),
  'data-request-form': createLegalPage(
    ['Data Request Form', '個人データに関するお申し込み'],
    [
      ['What you can ask for', 'お申し込みいただける内容'],
      [
        'A copy of what we know of you, a correction, or that we delete it.',
        'お預かりしている情報の開示、訂正、または削除。',
      ],
    ],
    [
      ['How', 'お申し込み方法'],
      [
        'Write from the address of your account, so that we know it is you. You have what you asked for within 30 days.',
        'ご本人確認のため、ご登録のメールアドレスからご連絡ください。30日以内に対応いたします。',
      ],
    ],
  ),
  'specified-commercial-transactions': createLegalPage(
    ['Legal Notice', '特定商取引法に基づく表記'],
    [
      ['Prices', '販売価格'],
      ['As shown with each product, in yen.', '各商品のページに円で表示しています。'],
    ],
    [
      ['Other costs', '商品代金以外の必要料金'],
      ['Shipping, as shown at checkout.', '送料。お支払い画面に表示します。'],
    ],
    [
      ['Delivery', '引渡し時期'],
      ['Three to five working days after the order.', 'ご注文から3〜5営業日。'],
    ],
    [
      ['Returns', '返品'],
      [
        'Within 30 days, except what was won in a drawing.',
        '発送日を含む14日以内に承ります。抽選で当選された商品は対象外です。',
      ],
    ],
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
  'blogs/journal': {
    title: ['The Journal', 'ジャーナル'],
    sections: [
      {
        title: ['Four Days, One Block of Alder', '榛の木ひとつ、4日間'],
        text: [
          'A clog begins as a log. We spent a week in the workshop, mostly sweeping.',
          'クロッグは一本の丸太から生まれます。工房で1週間、ほとんど掃き掃除をしていました。',
        ],
      },
      {
        title: ['The Stair with the Squeak', 'きしむ階段'],
        text: [
          'Harbor Street has forty-one steps. Everybody knows the twelfth.',
          'ハーバーストリートの階段は41段。12段目は、みんなが知っています。',
        ],
      },
      {
        title: ['What to Wear When It Did Rain', '雨が降ったあとの服'],
        text: [
          'Wool, wax and a second pair of socks. The umbrella is on the train.',
          'ウールとワックス、それに替えの靴下。傘は電車の中です。',
        ],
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
        columnTitles: [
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
        columnTitles: [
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
        columnTitles: [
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
