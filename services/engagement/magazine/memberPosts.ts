/*
 * Builds posts whose audience or place depends on membership. Some carry an `only` condition on a
 * shopper's attributes, while others are tagged for one place in the app and take their ids from
 * its settings. Those ids are read once, when the module loads, and builders then turn settings,
 * loyalty tiers and collections into posts. The rules posts are generated: every points tier is
 * combined with every group of members, and a tier without loyalty data yields no post.
 */
import { localSettings } from '@config/local';
import { POINTS_TIERS } from '@config/settings';
import { tiers } from '@services/seed/data/loyalty.data';
import { type BilingualText, bilingual } from '../bilingual';
import type { Post } from '../post';
import { button, card, cover, deepLink, head, image, linkedImage, storyWithoutHeader, text } from './blocks';
import { card as cardImage, harborImage, place, product, scene } from './images';
import { arrowLink, black, horizontalPadding, SCREEN_PADDING } from './styles';

/* Posts for members: their open goals, the rules of their card, and a story for members without favorites. */

// Only the ids are used, so the port doesn't matter.
const settings = localSettings(0);

/** The app finds these stories by the ids in its settings. */
const getStoryId = (setting: keyof typeof settings) => settings[setting] ?? '';

/**
 * One entry on the dashboard. A finished goal leads to the same page as an open one, because
 * `doneLink` repeats `link`. `more` is spread last, so it can add fields or replace any of those
 * above, `doneLink` included. Two goals use it for a `match`: the one for sizes names the
 * attribute `Quiz Taken` and the value `Yes`. The store visit and the drawing have no `match`.
 */
const goal = (
  identifier: string,
  image: { uri: string },
  title: BilingualText,
  subtitle: BilingualText,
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
 * Returns a list of one post, or an empty list if no tier has the handle, so callers can spread or
 * flatten the result without a check. `tier` must be in lower case: `'employee'` is looked up as
 * `tier__employee`, and the same handle names the picture of the card.
 */
const createRulesPost = (id: string, tier: string, program?: BilingualText): Post[] => {
  const row = tiers.find(({ handle }) => handle === `tier__${tier}`);
  if (!row) return [];
  const [en, ja] = row.name;
  // Without a program the title is just the tier's name. With Japan as the program, a tier called
  // X becomes "X, for Japan" in English and "X：日本" in Japanese; each language has its own joining
  // text, so both need care when the wording changes.
  const title = bilingual(
    `${en}${program ? `, for ${program.en}` : ''}`,
    `${ja}${program ? `：${program.ja}` : ''}`,
  );
  return [
    {
      id,
      title,
      tags: ['rules'],
      content: {
        private_type: 'Card',
        story: storyWithoutHeader(
          image(cardImage(row.handle), 1.625),
          text(title, 'title', { ...horizontalPadding, paddingBottom: 8, paddingTop: 28 }),
          text(
            bilingual(
              'One point for every dollar, kept for a year from your last order. Whatever you return takes its points along.',
              'お買い物ごとにポイントがたまり、最後のご注文から一年間有効です。返品された分のポイントは差し引かれます。',
            ),
          ),
          text(bilingual('What it opens', 'できること'), 'heading'),
          text(
            bilingual(
              'Drops a day early, drawings of your own, and a place by the counter in every store.',
              '先行販売、会員限定の抽選、そして各店舗のカウンター席。',
            ),
          ),
          button(bilingual('Show my code', 'コードを表示'), '/id/qr'),
        ),
      },
    },
  ];
};

/**
 * Makes the rules posts of one group, in the order of `POINTS_TIERS`. The group brings its own
 * leading underscore, so `'_JP'` and a tier T read the setting `RULES_STORY_JP_T`, while the empty
 * group reads `RULES_STORY_T` without a doubled underscore. The setting uses the tier as it is
 * written in `POINTS_TIERS`, but the lookup of the tier needs lower case, hence the conversion
 * here. All groups share the same tiers and pictures; only the id and the title differ.
 */
const createRulesPosts = (
  group: '' | '_JP' | '_FRIENDS_AND_FAMILY' | '_FRIENDS_OF_THE_BRAND',
  program?: BilingualText,
) =>
  POINTS_TIERS.flatMap((tier) =>
    createRulesPost(getStoryId(`RULES_STORY${group}_${tier}`), tier.toLowerCase(), program),
  );

/** Shown to members who have no favorites yet. */
const createEmptyWishlistPost = (id: string, collection: string, title: BilingualText): Post => ({
  id,
  title,
  tags: ['favorites'],
  content: {
    private_type: 'Card',
    story: storyWithoutHeader(
      linkedImage(
        scene(collection, 2),
        bilingual('Start looking', '見てみる'),
        `/shop/pindex/${collection}`,
        1.2,
      ),
      ...head(
        bilingual('FAVORITES', 'お気に入り'),
        title,
        bilingual(
          'Press a heart anywhere. It will wait for you here.',
          'ハートを押すと、ここで待っています。',
        ),
      ),
      button(bilingual('Start looking', '見てみる'), `/shop/pindex/${collection}`),
    ),
  },
});

/**
 * The builders and settings above are constants, so they have to stay above this list, which calls
 * them while the module loads. `only` maps an attribute to a list of accepted values, as in `Tier`
 * with Ember and Black. The three posts for empty favorites differ in setting, collection and
 * title, and the collection supplies their picture and both links. Employees get a single rules
 * post through a direct call, since theirs has one setting and no group. Ids taken from settings
 * must differ from each other and from the written ones, or the test for unique ids fails.
 */
export const memberPosts: readonly Post[] = [
  {
    id: 'your-goals',
    title: bilingual('Your first year with us', 'はじめての一年'),
    tags: ['discover'],
    only: { 'Login Status': ['Logged In'] },
    content: {
      private_type: 'DashboardOrv',
      styleType: 'quista',
      // The block itself has a horizontal margin of 16.
      containerStyle: { paddingBottom: 32, paddingLeft: SCREEN_PADDING - 16 },
      contents: {
        title: bilingual('Your first year', 'はじめての一年'),
        subtitle: bilingual('Do them in any order. Or don’t.', '順番は自由。やらなくても。'),
        caption: bilingual('done', '達成'),
        countWord: bilingual('of', '/'),
        fonts: {
          regular: { fontFamily: 'Work Sans' },
          bold: { fontFamily: 'Work Sans', fontWeight: '600' },
          semiBold: { color: black, fontFamily: 'Work Sans', fontWeight: '600' },
          italic: { fontFamily: 'Work Sans', fontStyle: 'italic' },
        },
        texts: {
          startLabel: bilingual('Start', 'はじめる'),
          detailsLabel: bilingual('Look again', 'もう一度見る'),
          doneLabel: bilingual('Done', '完了'),
          undoLabel: bilingual('Undo', '元に戻す'),
          // The app has no dialog for dismissing a goal.
          dismissLabel: '',
          hiddenText: bilingual('You have put this aside.', '保留にしました。'),
          elsewhereText: bilingual('You have taken care of this.', '対応済みです。'),
        },
        first: {
          title: bilingual('Introduce yourself', '自己紹介'),
          items: [
            goal(
              'sizes',
              product('wadden-runner-pine', 'front'),
              bilingual('Tell us your sizes', 'サイズを登録'),
              bilingual('Once is enough', '一度だけ'),
              '/account/my-preferences',
              { match: { path: 'Quiz Taken', value: 'Yes' } },
            ),
            goal(
              'notifications',
              place('lanterns'),
              bilingual('Let us ring', 'お知らせをオン'),
              bilingual('Twice a week at most', '週に二度まで'),
              '/account/app-settings',
              { match: { path: 'Push Enabled', value: 'Yes' } },
            ),
          ],
        },
        second: {
          title: bilingual('Come by', '店舗へ'),
          items: [
            goal(
              'visit',
              harborImage,
              bilingual('Check in at a store', '店舗でチェックイン'),
              bilingual('Harbor Street has the best chairs', '椅子はハーバー・ストリートが一番'),
              '/id/moments',
            ),
          ],
        },
        third: {
          title: bilingual('Try your luck', '運だめし'),
          items: [
            goal(
              'drawing',
              product('halden-runner-first-light-apricot', 'front'),
              bilingual('Enter a drawing', '抽選に参加'),
              bilingual('Somebody has to win', '誰かは当たります'),
              '/drawings',
            ),
          ],
        },
      },
    },
  },
  {
    id: 'early-access',
    title: bilingual('Early access', '先行販売'),
    tags: ['discover', 'new'],
    only: { 'Loyalty Enrolled': ['Yes'] },
    content: card(
      { path: '/id/earlyAccess' },
      cover(scene('early-access', 3)),
      ...head(
        bilingual('FOR MEMBERS', '会員限定'),
        bilingual('Twelve styles, one day ahead', '十二のスタイル、一日先に'),
      ),
    ),
  },
  {
    id: 'ember-evening',
    title: bilingual('A table for Ember', 'エンバーの席'),
    tags: ['discover', 'events'],
    only: { Tier: ['Ember', 'Black'] },
    content: card(
      { path: '/id/moments' },
      cover(cardImage('tier__ember'), 1.625),
      ...head(
        bilingual('EMBER AND BLACK', 'エンバー＆ブラック'),
        bilingual('There is a table with your name on it', 'お名前の席があります'),
        bilingual('Supper with the makers, after we close.', '閉店後、作り手と夕食を。'),
      ),
    ),
  },
  {
    id: 'house-candle',
    title: bilingual('Smells like the shop', '店の香り'),
    tags: ['discover', 'new'],
    pin: 'bottom',
    content: card(
      {},
      linkedImage(
        product('kiln-scented-candle-sage'),
        bilingual('Candles', 'キャンドル'),
        '/shop/pindex/candles',
        1.2,
      ),
      text(bilingual('That is everything. Light something.', 'これで全部です。灯りをどうぞ。'), 'heading', {
        ...horizontalPadding,
        paddingTop: 18,
      }),
      {
        private_type: 'CTA',
        text: bilingual('Candles', 'キャンドル'),
        ...arrowLink,
        actions: deepLink('/shop/pindex/candles'),
      },
    ),
  },
  createEmptyWishlistPost(
    getStoryId('WISHLIST_STORY_M'),
    'mens',
    bilingual('Nothing here yet. Patience', 'まだ何もありません'),
  ),
  createEmptyWishlistPost(
    getStoryId('WISHLIST_STORY_F'),
    'womens',
    bilingual('Room for something you love', '好きなもののための場所'),
  ),
  createEmptyWishlistPost(
    getStoryId('WISHLIST_STORY_NONE'),
    'new-arrivals',
    bilingual('An empty shelf is a start', '空の棚から、はじめよう'),
  ),
  ...createRulesPosts(''),
  ...createRulesPosts('_JP', bilingual('Japan', '日本')),
  ...createRulesPosts('_FRIENDS_AND_FAMILY', bilingual('friends and family', 'フレンズ＆ファミリー')),
  ...createRulesPosts(
    '_FRIENDS_OF_THE_BRAND',
    bilingual('friends of the brand', 'フレンズ・オブ・ザ・ブランド'),
  ),
  ...createRulesPost(getStoryId('RULES_STORY_EMPLOYEE'), 'employee'),
];
