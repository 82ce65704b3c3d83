import { getLocales } from '@platform/device/localization';

const isJapanese = getLocales()[0]?.languageCode === 'ja';

/** Returns a text of the sample pages in the device's language. Real pages, too, are published in one language. */
const say = (english: string, japanese: string) => (isJapanese ? japanese : english);

export const words = {
  brand: say('Field notes', '季節のたより'),
  care: say('Care', 'お手入れ'),
  careText: say(
    'Wash at 30 degrees, with colours alike. Dry in the shade.',
    '30度以下で、同系色と一緒に洗い、陰干ししてください。',
  ),
  delivery: say('Delivery and returns', '配送と返品について'),
  deliveryText: say(
    'Three to five working days. Send back what does not fit within 30 days.',
    '3〜5営業日でお届けします。サイズが合わない場合は30日以内にご返品ください。',
  ),
  film: say('How it is made', '製作の様子'),
  intro: say(
    'Linen from the coast, woven slowly and washed with stones until it is soft.',
    '海辺で育ったリネンを、時間をかけて織り、石とともに洗い上げました。',
  ),
  left: say('Points until the next tier', '次のランクまでのポイント'),
  letters: say('Write to me about new arrivals', '新着情報を受け取る'),
  products: [
    say('Linen shirt', 'リネンシャツ'),
    say('Wide trousers with a long name that goes on', 'ゆったりとしたワイドトラウザーズ'),
    say('Canvas bag', 'キャンバスバッグ'),
    say('Sun hat', '日よけ帽子'),
    say('Sandals', 'サンダル'),
  ],
  quantity: say('In your bag', '数量'),
  rating: say('from 128 reviews', 'レビュー128件'),
  sizes: say('Your size', 'サイズを選ぶ'),
  tabs: [say('Story', 'ストーリー'), say('Fabric', '素材'), say('Makers', '作り手')],
  tabTexts: [
    say(
      'It began with a sail that had seen too many storms.',
      '嵐をいくつも越えた一枚の帆から、始まりました。',
    ),
    say('Pure linen, 180 grams a square metre.', '麻100％、180g/㎡。'),
    say('Eleven people and four looms, two hours from Porto.', 'ポルトから2時間。11人の職人と4台の織機。'),
  ],
  title: say('Summer by the sea', '海辺の夏'),
  web: say('From our web site', '公式サイトより'),
};
