import { getLocales } from '@platform/device/localization';

const isJapanese = getLocales()[0]?.languageCode === 'ja';

/** Selects the translation for the device's language. Real pages are published in one language, too. */
const localize = (english: string, japanese: string) => (isJapanese ? japanese : english);

export const strings = {
  brand: localize('Field notes', '季節のたより'),
  care: localize('Care', 'お手入れ'),
  careText: localize(
    'Wash at 30 degrees, with colours alike. Dry in the shade.',
    '30度以下で、同系色と一緒に洗い、陰干ししてください。',
  ),
  delivery: localize('Delivery and returns', '配送と返品について'),
  deliveryText: localize(
    'Three to five working days. Send back what does not fit within 30 days.',
    '3〜5営業日でお届けします。サイズが合わない場合は30日以内にご返品ください。',
  ),
  video: localize('How it is made', '製作の様子'),
  intro: localize(
    'Linen from the coast, woven slowly and washed with stones until it is soft.',
    '海辺で育ったリネンを、時間をかけて織り、石とともに洗い上げました。',
  ),
  pointsLeft: localize('Points until the next tier', '次のランクまでのポイント'),
  newsletter: localize('Write to me about new arrivals', '新着情報を受け取る'),
  products: [
    localize('Linen shirt', 'リネンシャツ'),
    localize('Wide trousers with a long name that goes on', 'ゆったりとしたワイドトラウザーズ'),
    localize('Canvas bag', 'キャンバスバッグ'),
    localize('Sun hat', '日よけ帽子'),
    localize('Sandals', 'サンダル'),
  ],
  quantity: localize('In your bag', '数量'),
  rating: localize('from 128 reviews', 'レビュー128件'),
  sizes: localize('Your size', 'サイズを選ぶ'),
  tabs: [localize('Story', 'ストーリー'), localize('Fabric', '素材'), localize('Makers', '作り手')],
  tabTexts: [
    localize(
      'It began with a sail that had seen too many storms.',
      '嵐をいくつも越えた一枚の帆から、始まりました。',
    ),
    localize('Pure linen, 180 grams a square metre.', '麻100％、180g/㎡。'),
    localize(
      'Eleven people and four looms, two hours from Porto.',
      'ポルトから2時間。11人の職人と4台の織機。',
    ),
  ],
  title: localize('Summer by the sea', '海辺の夏'),
  web: localize('From our web site', '公式サイトより'),
};
