/*
 * Builds the posts that concern membership and exports them as one flat list, `members`. The texts
 * and targets are written here, while the ids of the favorites and rules stories come from
 * `settings`, read once when the module loads. `goal` shapes the entries of the first-year
 * dashboard, `firstHeart` makes one complete post, and `rules` makes a list of at most one.
 * `toRules` runs `rules` over the tiers for one group of members and joins the results, which is
 * why its calls are spread into `members`. The helpers are constants that `members` calls during
 * loading, so they have to stay above it.
 */
import { localSettings } from '@config/local';
import { RULES_TIERS } from '@config/settings';
import { tiers } from '@services/seed/data/loyalty.data';
import type { Post } from '../post';
import { say, type Words } from '../words';
import { button, card, cover, door, head, image, open, tell, text } from './blocks';
import { harbour, card as pattern, place, product, scene } from './images';
import { arrowLink, EDGE, ink, sides } from './looks';

/* Posts for members: their open goals, the rules of their card, and a story for members without favorites. */

const settings = localSettings(0);

/** The app finds these stories by the ids in its settings. */
const getId = (setting: keyof typeof settings) => settings[setting] ?? '';

/**
 * Shapes one entry of the goals dashboard. `link` is used twice, so a goal leads to the same
 * screen before and after it is done, unless `more` replaces `doneLink`. Since `more` is spread
 * last, its keys win over the ones above; the sizes goal uses it to add `match: { path: 'Quiz
 * Taken', value: 'Yes' }`. A goal without `more`, such as the store visit, simply has no `match`.
 * The `image` parameter hides the imported block function of that name inside this helper.
 */
const goal = (
  identifier: string,
  image: { uri: string },
  title: Words,
  subtitle: Words,
  link: string,
  more: object = {},
) => ({
  identifier,
  image,
  title,
  subtitle,
  link,
  doneLink: link,
  ...more,
});

/**
 * Creates the story with the rules of one tier, as a list so that callers can spread it whether or
 * not there is a story. `tier` has to be in the lower case of the handles: `ember` is looked up as
 * `tier__ember`. `whose` names a special group of members and changes the title only; the rules
 * themselves read the same for everybody.
 */
const rules = (id: string, tier: string, whose?: Words): Post[] => {
  // The row supplies both the displayed name and, through its handle, the picture of the card, so
  // the two belong to the same tier.
  const row = tiers.find(({ handle }) => handle === `tier__${tier}`);
  // A tier without a row in the loyalty data adds no post. Because the result is an empty list and
  // not null, the spreads and `flatMap` need no check of their own.
  if (!row) return [];
  // The name is stored as a pair, English first and Japanese second. Swapping them would mix the
  // languages in every title made here.
  const [en, ja] = row.name;
  // With the names Ember and エンバー and the group Japan, this gives “Ember, for Japan” and
  // “エンバー：日本”. Without `whose` it is the bare name of the tier. The same title serves as the title
  // of the post and as the heading of the story.
  const title = say(`${en}${whose ? `, for ${whose.en}` : ''}`, `${ja}${whose ? `：${whose.ja}` : ''}`);
  return [
    {
      id,
      title,
      tags: ['rules'],
      content: {
        private_type: 'Card',
        story: tell(
          image(pattern(row.handle), 1.625),
          text(title, 'title', { ...sides, paddingBottom: 8, paddingTop: 28 }),
          text(
            say(
              'One point for every dollar, kept for a year from your last order. Whatever you return takes its points along.',
              'お買い物ごとにポイントがたまり、最後のご注文から一年間有効です。返品された分のポイントは差し引かれます。',
            ),
          ),
          text(say('What it opens', 'できること'), 'heading'),
          text(
            say(
              'Drops a day early, drawings of your own, and a place by the counter in every store.',
              '先行販売、会員限定の抽選、そして各店舗のカウンター席。',
            ),
          ),
          button(say('Show my code', 'コードを表示'), '/id/qr'),
        ),
      },
    },
  ];
};

/**
 * Creates the rules stories of one group, in the order of `RULES_TIERS`. The tier is used in two
 * spellings: as it stands in the name of the setting, and in lower case for the lookup in `rules`.
 * With `_JP` and a tier spelled EMBER, the id is read from `RULES_STORY_JP_EMBER` and the row is
 * `tier__ember`. `flatMap` removes the inner lists, so tiers without a row leave no gap.
 */
const toRules = (group: '' | '_JP' | '_FRIENDS_AND_FAMILY' | '_FRIENDS_OF_THE_BRAND', whose?: Words) =>
  RULES_TIERS.flatMap((tier) => rules(getId(`RULES_STORY${group}_${tier}`), tier.toLowerCase(), whose));

/** Shown to members who have no favorites yet. */
const firstHeart = (id: string, collection: string, title: Words): Post => ({
  id,
  title,
  tags: ['favorites'],
  content: {
    private_type: 'Card',
    story: tell(
      cover(scene(collection, 2), 1.2),
      ...head(
        say('FAVORITES', 'お気に入り'),
        title,
        say('Press a heart anywhere. It will wait for you here.', 'ハートを押すと、ここで待っています。'),
      ),
      button(say('Start looking', '見てみる'), `/shop/pindex/${collection}`),
    ),
  },
});

/**
 * The posts tagged `discover` come first, then the favorites and the rules, which have tags of
 * their own and no `only` condition. The conditions compare profile values by their exact text,
 * such as `Logged In` or `Yes`. In `firstHeart`, the collection chooses both the picture and the
 * target of the button, so `mens` shows a scene of that collection and opens `/shop/pindex/mens`.
 * Employees have a single story, so it calls `rules` directly with its tier.
 */
export const members: readonly Post[] = [
  {
    id: 'your-goals',
    title: say('Your first year with us', 'はじめての一年'),
    tags: ['discover'],
    only: { 'Login Status': ['Logged In'] },
    content: {
      private_type: 'DashboardOrv',
      styleType: 'quista',
      // The block itself has a horizontal margin of 16.
      containerStyle: { paddingBottom: 32, paddingLeft: EDGE - 16 },
      contents: {
        title: say('Your first year', 'はじめての一年'),
        subtitle: say('Do them in any order. Or don’t.', '順番は自由。やらなくても。'),
        caption: say('done', '達成'),
        countWord: say('of', '/'),
        fonts: {
          regular: { fontFamily: 'Work Sans' },
          bold: { fontFamily: 'Work Sans', fontWeight: '600' },
          semiBold: { color: ink, fontFamily: 'Work Sans', fontWeight: '600' },
          italic: { fontFamily: 'Work Sans', fontStyle: 'italic' },
        },
        texts: {
          startLabel: say('Start', 'はじめる'),
          detailsLabel: say('Look again', 'もう一度見る'),
          doneLabel: say('Done', '完了'),
          undoLabel: say('Undo', '元に戻す'),
          // The app has no dialog for dismissing a goal.
          dismissLabel: '',
          hiddenText: say('You have put this aside.', '保留にしました。'),
          elsewhereText: say('You have taken care of this.', '対応済みです。'),
        },
        first: {
          title: say('Introduce yourself', '自己紹介'),
          items: [
            goal(
              'sizes',
              product('wadden-runner-pine', 'front'),
              say('Tell us your sizes', 'サイズを登録'),
              say('Once is enough', '一度だけ'),
              '/account/my-preferences',
              { match: { path: 'Quiz Taken', value: 'Yes' } },
            ),
            goal(
              'notifications',
              place('lanterns'),
              say('Let us ring', 'お知らせをオン'),
              say('Twice a week at most', '週に二度まで'),
              '/account/app-settings',
              { match: { path: 'Push Enabled', value: 'Yes' } },
            ),
          ],
        },
        second: {
          title: say('Come by', '店舗へ'),
          items: [
            goal(
              'visit',
              harbour,
              say('Check in at a store', '店舗でチェックイン'),
              say('Harbor Street has the best chairs', '椅子はハーバー・ストリートが一番'),
              '/id/moments',
            ),
          ],
        },
        third: {
          title: say('Try your luck', '運だめし'),
          items: [
            goal(
              'drawing',
              product('halden-runner-first-light-apricot', 'front'),
              say('Enter a drawing', '抽選に参加'),
              say('Somebody has to win', '誰かは当たります'),
              '/drawings',
            ),
          ],
        },
      },
    },
  },
  {
    id: 'early-access',
    title: say('Early access', '先行販売'),
    tags: ['discover', 'new'],
    only: { 'Loyalty Enrolled': ['Yes'] },
    content: card(
      { path: '/id/earlyAccess' },
      cover(scene('early-access', 3)),
      ...head(
        say('FOR MEMBERS', '会員限定'),
        say('Twelve styles, one day ahead', '十二のスタイル、一日先に'),
      ),
    ),
  },
  {
    id: 'ember-evening',
    title: say('A table for Ember', 'エンバーの席'),
    tags: ['discover', 'events'],
    only: { Tier: ['Ember', 'Black'] },
    content: card(
      { path: '/id/moments' },
      cover(pattern('tier__ember'), 1.625),
      ...head(
        say('EMBER AND BLACK', 'エンバー＆ブラック'),
        say('There is a table with your name on it', 'お名前の席があります'),
        say('Supper with the makers, after we close.', '閉店後、作り手と夕食を。'),
      ),
    ),
  },
  {
    id: 'house-candle',
    title: say('Smells like the shop', '店の香り'),
    tags: ['discover', 'new'],
    pin: 'bottom',
    content: card(
      {},
      door(product('kiln-scented-candle-sage'), say('Candles', 'キャンドル'), '/shop/pindex/candles', 1.2),
      text(say('That is everything. Light something.', 'これで全部です。灯りをどうぞ。'), 'heading', {
        ...sides,
        paddingTop: 18,
      }),
      {
        private_type: 'CTA',
        text: say('Candles', 'キャンドル'),
        ...arrowLink,
        actions: open('/shop/pindex/candles'),
      },
    ),
  },
  firstHeart(getId('WISHLIST_STORY_M'), 'mens', say('Nothing here yet. Patience', 'まだ何もありません')),
  firstHeart(
    getId('WISHLIST_STORY_F'),
    'womens',
    say('Room for something you love', '好きなもののための場所'),
  ),
  firstHeart(
    getId('WISHLIST_STORY_NONE'),
    'new-arrivals',
    say('An empty shelf is a start', '空の棚から、はじめよう'),
  ),
  ...toRules(''),
  ...toRules('_JP', say('Japan', '日本')),
  ...toRules('_FRIENDS_AND_FAMILY', say('friends and family', 'フレンズ＆ファミリー')),
  ...toRules('_FRIENDS_OF_THE_BRAND', say('friends of the brand', 'フレンズ・オブ・ザ・ブランド')),
  ...rules(getId('RULES_STORY_EMPLOYEE'), 'employee'),
];
