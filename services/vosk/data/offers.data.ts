/*
 * Builds the list of loyalty offers when the module loads, from three sources: rows written by
 * hand, one row for each icon that has an offer, and a run of expired previews computed from their
 * index. All are joined into one array whose order matters, so the place at which a group is
 * spread decides where it appears. The rows share a set of common fields, and "kind" decides which
 * others they need. Dates are day offsets from today, so the offers keep their age whenever the
 * data is used.
 */
import type { TierHandle } from '@services/seed/data/customers.data';
import { icons } from '@services/seed/data/icons.data';
import type { CardHandle } from '@services/seed/data/loyalty.data';
import type { LocalizedText } from '@services/seed/localizedText';
import type { StoreHandle } from './stores.data';

/**
 * The fields that any kind of offer may have. Only the id, the title and the first day are
 * required, so code that reads a row must expect the others to be undefined.
 */
type Common = {
  /**
   * Must be unique across the whole list, including the computed rows, and the data test checks
   * this. The old previews count up from 20301, so the eleven of them take 20301 to 20311, and a
   * preview inserted in the middle shifts the ids and dates of those after it. Icon rows get
   * theirs from the icon's own offer. The id doesn't determine the order: 20115 stands before
   * 20114.
   */
  id: string;
  /**
   * The rows give the English text first and the Japanese text second, as in all localized texts
   * here.
   */
  title: LocalizedText;
  /**
   * Can be missing even where there is other text: the row 20142 has a subtitle but no
   * description, and the loyalty cards have only a title.
   */
  description?: LocalizedText;
  /**
   * Allowed for all kinds by the type, but among the rows written here only the two 'FreeForm'
   * offers set it.
   */
  cta?: LocalizedText;
  /**
   * A path on the image host without a leading slash or an extension. "imageAt" adds both, so
   * 'collections/denim/5' becomes '/collections/denim/5.jpg'. The data test looks up each path
   * that is set, and skips offers without a picture.
   */
  picture?: string;
  /**
   * Separate short conditions, in the order written. Several rows may share one array, which is
   * why it is read-only: a change made through one row would show up in the others.
   */
  regulations?: readonly LocalizedText[];
  /**
   * Written by hand and not derived from the dates, so moving "expires" into the past doesn't make
   * an offer 'EXPIRED'. The two can also differ on purpose: 20123 ended 48 days ago but is
   * 'CLAIMED'. Undefined means neither. Icon rows start as 'CLAIMED' unless their offer has a
   * code, and since the offer is spread last, a status of its own would win.
   */
  status?: 'CLAIMED' | 'EXPIRED';
  /**
   * Independent of the status, so it can't be used alone to tell whether an offer is still
   * running: 20122 is 'EXPIRED' and has this set to true.
   */
  isPurchaseable?: boolean;
  /** The days on which the offer begins and ends, relative to today. */
  created: number;
  /**
   * Negative for days in the past, and left out if the offer has no end. An offer with -3 and 4
   * began three days ago and ends in four. The old previews each last five days and lie 30 days
   * apart: the first runs from -100 to -95, and the eleventh, with index 10, from -400 to -395.
   */
  expires?: number;
  /** The tiers whose members get the offer. By default, all members do. */
  tiers?: readonly TierHandle[];
  /** The product tag that the offer unlocks in the shop. Only members who may buy such products get the offer. */
  tag?: string;
  /** The code with which the offer is redeemed. Members get the offer only by scanning it. */
  code?: string;
  /** The store in which the code must be scanned. */
  at?: StoreHandle;
};

/**
 * A union told apart by "kind": checking it narrows a row to the fields of that kind. The three
 * kinds that open a collection share one member, so their "collection" is required, while "asset"
 * may be missing even on 'ExclusiveContent'. Since most fields exist only on some members, code
 * that doesn't check the kind has to test for them first, as the data test does with 'collection'
 * in row. A new kind needs a member here before a row can use it.
 */
export type OfferRow = Common &
  (
    | { kind: 'CleanOut' | 'EarlyAccess' | 'ExclusiveAccess'; collection: string; menu?: string }
    /** The path of an image or file, or a complete URL. Not set if the file was deleted. */
    | { kind: 'ExclusiveContent'; asset?: string }
    | { kind: 'FreeForm'; to: string; subtitle: LocalizedText }
    | { kind: 'Gift'; product: readonly [collection: string, place: number] }
    | { kind: 'Icon'; key: string; body: LocalizedText; gallery?: readonly string[] }
    | { kind: 'LoyaltyCard'; card: CardHandle }
    /** A new kind of offer, which the app does not know. */
    | { kind: 'Workshop' }
  );

/**
 * Shared by the three 'CleanOut' offers, so an edit here changes the conditions of all of them. It
 * has to be declared above the list, which reads it while the module loads.
 */
const once: readonly LocalizedText[] = [
  ['One order per member', 'お一人様1回のご注文まで'],
  ['No returns', '返品不可'],
  ['While it lasts', 'なくなり次第終了'],
];

/** Enough old offers to need a second page. */
const pastPreviews: readonly (readonly [title: LocalizedText, collection: string])[] = [
  [['Knitwear Weather', 'ニット日和'], 'mens-apparel-knitwear'],
  [['Small Shoes, Large Feelings', '小さな靴、大きな気持ち'], 'kids-footwear'],
  [['Shades of Shade', '日陰いろいろ'], 'eyewear'],
  [['A Seat at the Table', '食卓に一席'], 'tableware'],
  [['Eight Bags for Eight Days', '8日間、8つのバッグ'], 'bags'],
  [['Tops, from the Top', 'トップスを、上から順に'], 'womens-apparel-tops'],
  [['Boots, Again', 'ブーツ、ふたたび'], 'mens-boots'],
  [['Something to Read', '読むものを、何か'], 'books'],
  [['By Candlelight', 'キャンドルの灯りで'], 'candles'],
  [['Dresses for Nowhere', '行くあてのないドレス'], 'womens-dresses'],
  [['Shirts With Opinions', '主張のあるシャツ'], 'mens-apparel-shirts'],
];

/** The offers of the loyalty program, in the order in which the app shows them. */
export const offerRows: readonly OfferRow[] = [
  {
    kind: 'EarlyAccess',
    id: '20101',
    title: ['Spring Preview', 'スプリングプレビュー'],
    description: ['The season, a week before everybody else.', '新しい季節を、誰よりも1週間早く。'],
    collection: 'early-access',
    menu: 'related-new',
    picture: 'collections/early-access/1-85x100',
    regulations: [
      ['Members only', '会員様限定'],
      ['Two pairs per style', '1スタイルにつき2足まで'],
      ['Ships on release day', '発売日に発送'],
      ['No price adjustments', '値下げ時の差額返金なし'],
    ],
    isPurchaseable: true,
    created: -3,
    expires: 4,
    tag: 'spring-preview',
  },
  {
    kind: 'EarlyAccess',
    id: '20102',
    title: ['Court Shoes, First Pick', 'コートシューズを、いちばんに'],
    description: ['Eight colours, and your size still there.', '全8色。あなたのサイズも、まだあります。'],
    collection: 'mens-sneakers',
    menu: 'related-footwear',
    picture: 'collections/mens-sneakers/2-85x100',
    regulations: [
      ['One pair per member', 'お一人様1足まで'],
      ['Ships within a week', '1週間以内に発送'],
    ],
    isPurchaseable: true,
    created: -1,
    expires: 2,
  },
  {
    kind: 'EarlyAccess',
    id: '20103',
    title: ['The Linen Edit', 'リネンセレクション'],
    description: ['Light cloth for long days.', '長い一日に、軽やかな布を。'],
    collection: 'the-linen-edit',
    picture: 'collections/the-linen-edit/1',
    status: 'EXPIRED',
    created: -44,
    expires: -30,
  },
  {
    kind: 'EarlyAccess',
    id: '20104',
    title: ['Coats Before the Cold', '寒くなる前のコート'],
    description: ['You were early. It shows.', 'お早いご注文、さすがです。'],
    collection: 'mens-apparel-outerwear',
    picture: 'collections/mens-apparel-outerwear/1',
    status: 'CLAIMED',
    created: -90,
    expires: -70,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20111',
    title: ['The Archive', 'アーカイブ'],
    description: ['Past seasons, well rested.', '過ぎた季節を、ゆっくり寝かせて。'],
    collection: 'archive-access',
    picture: 'collections/archive-access/1-85x100',
    regulations: [
      ['Final sale', 'ファイナルセール'],
      ['Members of Ember and above', 'エンバー以上の会員様限定'],
    ],
    isPurchaseable: true,
    created: -20,
    expires: 40,
    tag: 'll-archive-access',
  },
  {
    kind: 'ExclusiveAccess',
    id: '20112',
    title: ['All Black', 'オールブラック'],
    description: ['Nothing louder than midnight.', '真夜中より静かな色だけ。'],
    collection: 'all-black',
    picture: 'collections/all-black/1-85x100',
    isPurchaseable: true,
    created: -6,
    expires: 21,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20113',
    title: ['Rain Ready', '雨の日に'],
    description: ['It did rain.', 'やっぱり、降りました。'],
    collection: 'rain-ready',
    picture: 'collections/rain-ready/1',
    status: 'EXPIRED',
    created: -60,
    expires: -25,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20115',
    title: ['Friends of the House', 'お店の友だちへ'],
    description: ['Dinner was lovely. So was the discount.', '夕食も割引も、すてきでした。'],
    collection: 'tableware',
    picture: 'collections/tableware/5',
    status: 'CLAIMED',
    created: -150,
    expires: -120,
  },
  {
    kind: 'ExclusiveAccess',
    id: '20114',
    title: ['Shop Floor Sample Sale', '店頭サンプルセール'],
    description: [
      'Samples, singles and one very large boot.',
      'サンプル品と一点もの、それにとても大きなブーツ。',
    ],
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
    title: ['Last of the Denim', '最後のデニム'],
    description: ['Odd sizes, honest prices.', '残りわずかなサイズを、正直な価格で。'],
    collection: 'denim',
    menu: 'related-clean-out',
    picture: 'collections/denim/1-85x100',
    regulations: once,
    isPurchaseable: true,
    created: -5,
    expires: 9,
  },
  {
    kind: 'CleanOut',
    id: '20122',
    title: ['Summer, Swept Up', '夏の大掃除'],
    description: ['Gone by the weekend, as promised.', 'お約束どおり、週末までに完売。'],
    collection: 'slides-and-clogs',
    picture: 'collections/slides-and-clogs/1',
    regulations: once,
    // The back-end may continue to list an expired offer as open.
    isPurchaseable: true,
    status: 'EXPIRED',
    created: -80,
    expires: -50,
  },
  {
    kind: 'CleanOut',
    id: '20123',
    title: ['The Bag Room', 'バッグの部屋'],
    description: ['You found the one you came for.', 'お目当てのバッグ、見つかりましたね。'],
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
    title: ['How a Clog Is Carved', 'クロッグができるまで'],
    description: [
      'Four days, one block of alder and a great deal of sawdust.',
      '4日間と、ハンノキのかたまりひとつ。そして山ほどのおがくず。',
    ],
    picture: 'collections/slides-and-clogs/3',
    asset: 'collections/slides-and-clogs/3',
    created: -18,
  },
  {
    kind: 'ExclusiveContent',
    id: '20132',
    title: ['Colour Notes: Indigo', '色の手帖：藍'],
    description: ['A wallpaper for your phone, dyed by hand.', '手染めの藍を、スマートフォンの壁紙に。'],
    picture: 'collections/denim/5',
    asset: 'collections/denim/5',
    created: -33,
  },
  {
    kind: 'ExclusiveContent',
    id: '20133',
    title: ['A Morning at Canal Yard', 'Canal Yardの朝'],
    description: [
      'Coffee, boxes, and the first customer of the day.',
      'コーヒーと箱の山、そして最初のお客様。',
    ],
    picture: 'places/boat',
    asset: 'places/boat',
    created: -51,
  },
  {
    kind: 'ExclusiveContent',
    id: '20136',
    title: ['Ninety-Nine Lanterns', '99のランタン'],
    description: [
      'Eight seconds of a Thursday evening in Lantern Lane.',
      '木曜の夕暮れ、Lantern Laneの8秒間。',
    ],
    picture: 'places/lanterns',
    asset: 'files/lanterns.mp4',
    created: -12,
  },
  {
    kind: 'ExclusiveContent',
    id: '20137',
    title: ['How to Keep a Clog', 'クロッグのお手入れ'],
    description: [
      'One page from the workshop. Keep it by the stove, but not on it.',
      '工房からの1ページ。ストーブのそばにどうぞ。上には置かないでください。',
    ],
    picture: 'collections/slides-and-clogs/5',
    asset: 'files/keeping-a-clog.pdf',
    created: -15,
  },
  {
    kind: 'ExclusiveContent',
    id: '20134',
    title: ['Lacing, Seven Ways', '靴ひもの結び方、7通り'],
    description: ['A page to keep by the door.', '玄関に置いておきたい1ページ。'],
    picture: 'collections/mens-sneakers/4',
    asset: 'https://www.corla.test/pages/lacing',
    created: -64,
  },
  {
    kind: 'ExclusiveContent',
    id: '20135',
    title: ['The Lost Reel', '消えたフィルム'],
    description: ['It was here a minute ago.', 'さっきまで、ここにあったのですが。'],
    picture: 'collections/all-black/4',
    created: -77,
  },
  {
    kind: 'FreeForm',
    id: '20141',
    title: ['Bring a Friend', 'お友だちと一緒に'],
    subtitle: ['Both of you get the early list.', 'おふたりに、先行販売のご案内を。'],
    description: [
      'Come by any store this month with somebody who has never been.',
      '今月、初めての方と一緒に、お近くの店舗へお越しください。',
    ],
    cta: ['Find a Store', '店舗を探す'],
    picture: 'collections/gifts/1',
    to: 'corla://corla-webview/locations',
    created: -8,
    expires: 22,
  },
  {
    kind: 'FreeForm',
    id: '20142',
    title: ['The Size Guide, in Person', 'サイズガイドを、店頭で'],
    subtitle: ['Fifteen minutes, both feet.', '両足で15分。'],
    cta: ['Read More', '続きを読む'],
    picture: 'collections/featured-footwear/2',
    to: 'https://www.corla.test/pages/size-guide',
    created: -24,
  },
  {
    kind: 'Gift',
    id: '20151',
    title: ['Something for the Kitchen', 'キッチンに、ひとつ'],
    description: ['A mug, on us. It holds tea as well.', 'マグカップをプレゼント。お茶も入ります。'],
    picture: 'collections/tableware/1',
    product: ['tableware', 0],
    status: 'CLAIMED',
    created: -120,
  },
  {
    kind: 'Gift',
    id: '20152',
    title: ['Socks, Obviously', 'やっぱり、靴下'],
    description: ['For your birthday.', 'お誕生日に。'],
    picture: 'collections/gifts/3',
    product: ['gifts', 0],
    created: -4,
    expires: 26,
    code: 'SOCKS',
  },
  {
    kind: 'Workshop',
    id: '20181',
    title: ['Carve Your Own', '自分で彫る一足'],
    description: [
      'An evening at the bench, a block of alder and somebody who knows how.',
      '作業台で過ごす夜。ハンノキのかたまりと、彫り方を知る人と。',
    ],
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
            title: name,
            description: ['A new icon for your home screen.', 'ホーム画面の新しいアイコン。'],
            key,
            body: about,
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
    title: ['Night Line Card', 'ナイトラインカード'],
    card: 'night',
    status: 'CLAIMED',
    created: -20,
  },
  {
    kind: 'LoyaltyCard',
    id: '20204',
    title: ['Reef Card', 'リーフカード'],
    card: 'reef',
    status: 'CLAIMED',
    created: -60,
    tiers: ['tier__indigo', 'tier__ember', 'tier__black', 'tier__employee'],
  },
  {
    kind: 'LoyaltyCard',
    id: '20201',
    title: ['First Morning Card', 'はじめての朝カード'],
    card: 'dawn',
    status: 'CLAIMED',
    created: -300,
  },
  {
    kind: 'LoyaltyCard',
    id: '20202',
    title: ['Founding Year Card', '創業記念カード'],
    card: 'bond',
    status: 'CLAIMED',
    created: -410,
  },
  ...pastPreviews.map(
    ([title, collection], index): OfferRow => ({
      kind: 'EarlyAccess',
      id: String(20301 + index),
      title,
      description: ['Sold out before breakfast.', '朝食の前に完売しました。'],
      collection,
      picture: `collections/${collection}/5`,
      status: 'EXPIRED',
      created: -100 - index * 30,
      expires: -95 - index * 30,
    }),
  ),
];
