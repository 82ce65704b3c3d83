/*
 * Builds the posts about stores, in two exported lists. Each entry of `evenings` is used twice:
 * `toPost` makes a small event card for `storePosts`, and `eveningCovers` makes a full-screen post
 * from the same data. Both open a story from `createEventStory` and take their ids from `getId`.
 * The rest of `storePosts` is for shoppers inside a store, made by `inStorePost` directly or
 * through `inStoreCollection`. The lists are created while the module loads, so the data and
 * helper constants have to stay above the list that uses them.
 */
import { WEBSITE_HOST } from '@config/local';
import { type BilingualText, bilingual } from '../bilingual';
import type { Post } from '../post';
import { button, card, cover, deepLink, head, image, story, text } from './blocks';
import { fullScreenCard } from './fullScreenCard';
import { card as cardImage, fitted, scene, screen } from './images';
import {
  arrowLink,
  blockPadding,
  buttons,
  cream,
  horizontalPadding,
  SCREEN_PADDING,
  textStyles,
} from './styles';

/* Posts about the retailer's stores: an event in each region, and a welcome for shoppers who enter a store. */

type Evening = {
  /**
   * The region code in upper case. It is compared as it stands in the `customerRegion` condition,
   * and put in lower case for the ids.
   */
  region: string;
  title: BilingualText;
  /**
   * Also the small line above the title on the full-screen post.
   */
  where: BilingualText;
  /**
   * The day, as free text in both languages. No date is calculated from it, so an event does not
   * expire by itself.
   */
  when: BilingualText;
  from: BilingualText;
  why: BilingualText;
  /**
   * Used by the event card and the story. The full-screen post takes its own picture, from
   * `screen` and the `shop` handle.
   */
  picture: { uri: string };
  /** The handle of the collection that the event is about. */
  shop: string;
};

/**
 * One event for each region. The region has to be unique in this list, because it is the only part
 * that varies in the id; a second event for `JP` would produce another `evening-jp`.
 */
const evenings: readonly Evening[] = [
  {
    region: 'WW',
    title: bilingual('Denim repairs, while you wait', '待つあいだの、デニム直し'),
    where: bilingual('Harbor Street, New York', 'ハーバー・ストリート、ニューヨーク'),
    when: bilingual('First Thursday of the month', '毎月第一木曜'),
    from: bilingual('From six', '18時から'),
    why: bilingual(
      'Bring the pair you cannot throw away. We have thread, a machine and cold lemonade.',
      '捨てられない一本をお持ちください。糸とミシンと、冷たいレモネードがあります。',
    ),
    picture: scene('denim', 3),
    shop: 'denim',
  },
  {
    region: 'CA',
    title: bilingual('Coats, before the snow', '雪の前に、コートを'),
    where: bilingual('Queen Street, Toronto', 'クイーン・ストリート、トロント'),
    when: bilingual('Every Saturday until it snows', '雪が降るまで毎週土曜'),
    from: bilingual('From eleven', '11時から'),
    why: bilingual(
      'Try a parka on in our cold room. Minus twelve, with coffee.',
      '冷凍室でパーカーの試着を。マイナス12度、コーヒーつき。',
    ),
    picture: scene('rain-ready', 4),
    shop: 'rain-ready',
  },
  {
    region: 'EU',
    title: bilingual('Clogs on cobbles', '石畳とクロッグ'),
    where: bilingual('Mill Quay, Amsterdam', 'ミル・キー、アムステルダム'),
    when: bilingual('Last Sunday of the month', '毎月最終日曜'),
    from: bilingual('From ten', '10時から'),
    why: bilingual(
      'A slow walk along the canal in borrowed clogs. Bring them back, or don’t.',
      '借りたクロッグで、運河をゆっくり。返しても、返さなくても。',
    ),
    picture: scene('slides-and-clogs', 2),
    shop: 'slides-and-clogs',
  },
  {
    region: 'GB',
    title: bilingual('Tea and tailoring', '紅茶と仕立て'),
    where: bilingual('West Terrace, London', 'ウエスト・テラス、ロンドン'),
    when: bilingual('Every Wednesday', '毎週水曜'),
    from: bilingual('From four', '16時から'),
    why: bilingual(
      'Hems taken up while the pot stands. Trousers back before the second cup.',
      '紅茶が出るあいだに裾上げを。二杯目の前に、お返しします。',
    ),
    picture: scene('mens-apparel-bottoms', 2),
    shop: 'mens-apparel-bottoms',
  },
  {
    region: 'JP',
    title: bilingual('An evening of indigo', '藍の夕べ'),
    where: bilingual('Indigo Alley, Tokyo', '藍染横丁、東京'),
    when: bilingual('Second Friday of the month', '毎月第二金曜'),
    from: bilingual('From seven', '19時から'),
    why: bilingual(
      'Dip a tote in the vat and take home the blue that you get.',
      'トートを藍甕へ。その日の青を、お持ち帰りください。',
    ),
    picture: scene('bags', 5),
    shop: 'bags',
  },
];

/**
 * Turns the region `GB` into `evening-gb`. The result is the id of the event post, the end of its
 * `/discover/` links and, after `cover-`, the id of the full-screen post. Links that shoppers have
 * already shared contain it, so a new format would no longer match them.
 */
const getId = ({ region }: Evening) => `evening-${region.toLowerCase()}`;

/**
 * Creates the story with the details of an event, for both of its posts. It takes the whole
 * evening because `getId` needs it for the shared address. That address names the event post even
 * when the story was opened from the full-screen one, so both lead to the same place.
 */
const createEventStory = (evening: Evening) => {
  const { from, picture, shop, title, when, where, why } = evening;
  return story(
    picture,
    title,
    {
      private_type: 'Event',
      containerStyle: { ...blockPadding, paddingTop: 20 },
      eventInfo: { when: { textDate: when, textTime: from }, where, why },
      textStyle: textStyles.small,
      titleStyle: textStyles.eyebrow,
    },
    {
      private_type: 'Share',
      url: `https://${WEBSITE_HOST}/discover/${getId(evening)}`,
      message: title,
      containerStyle: { marginLeft: SCREEN_PADDING, paddingLeft: 0 },
    },
    button(bilingual('What to wear', '何を着ていく？'), `/shop/pindex/${shop}`),
  );
};

/** The same events as full-screen posts. */
export const eveningCovers: readonly Post[] = evenings.map((evening) => ({
  id: `cover-${getId(evening)}`,
  title: evening.title,
  tags: ['visible'],
  only: { customerRegion: [evening.region] },
  content: fullScreenCard({
    media: screen(evening.shop, 38),
    eyebrow: evening.where,
    title: evening.title,
    text: evening.why,
    button: bilingual('Come by', '行ってみる'),
    story: createEventStory(evening),
  }),
}));

/**
 * Creates the event card for the feed, shown only in the evening's region. It leads to the details
 * in two ways: the button opens the attached `story`, and the picture follows a link to this
 * post's own id. The picture is fitted to 100 / 130, about 0.77, which equals its displayed width
 * of 100 by a height of 130; change these numbers together.
 */
const toPost = (evening: Evening): Post => {
  const { from, picture, region, title, when, where } = evening;
  return {
    id: getId(evening),
    title,
    tags: ['discover', 'events'],
    only: { customerRegion: [region] },
    content: {
      private_type: 'EventCard',
      containerStyle: {
        backgroundColor: cream,
        marginBottom: 48,
        marginRight: SCREEN_PADDING,
        minHeight: 200,
        padding: 20,
      },
      contents: {
        Title: { text: title, textStyle: textStyles.heading },
        When: { textDate: when, textTime: from, textStyle: textStyles.small },
        Where: { text: where, textStyle: textStyles.small },
        CTA: {
          text: bilingual('Details', '詳しく'),
          ...arrowLink,
          containerStyle: { justifyContent: 'flex-start' },
          actions: { type: 'story' },
        },
        Image: {
          source: fitted(picture, 100 / 130),
          imageStyle: { height: 130, width: 100 },
          link: `/discover/${getId(evening)}`,
        },
      },
      story: createEventStory(evening),
    },
  };
};

/**
 * Creates a post for shoppers in a store. It has no `only` condition, so the tag alone says where
 * it belongs: `in-store` for the general ones, or `in-store_` and a store. The title comes last,
 * after the content.
 */
const inStorePost = (id: string, tag: string, content: Post['content'], title: BilingualText): Post => ({
  id,
  title,
  tags: [tag],
  content,
});

/**
 * Both the title of the welcome post and the first line of its content.
 */
const welcome = bilingual('You are here. Good.', 'ようこそ、店内へ。');

/** Creates a card with space above its image, for pages with a different background than the feed. */
const withTopPadding = (...content: Parameters<typeof card>): Post['content'] => ({
  ...card(...content),
  containerStyle: { paddingBottom: 32, paddingTop: 24 },
});

/**
 * Creates the post that points to one collection in one store. The store `canal-yard` gives the id
 * `inside-canal-yard` and the tag `in-store_canal-yard`, so its spelling has to match what the app
 * asks for. The collection chooses the picture and the target of the card, and the title is used
 * for the post and its heading.
 */
const inStoreCollection = (
  store: string,
  title: BilingualText,
  description: BilingualText,
  collection: string,
) =>
  inStorePost(
    `inside-${store}`,
    `in-store_${store}`,
    withTopPadding(
      { path: `/shop/pindex/${collection}` },
      cover(scene(collection, 1), 1.2),
      ...head(bilingual('IN THIS STORE', 'この店で'), title, description),
    ),
    title,
  );

/**
 * The events come first, then the two posts for any store, then one for each of three stores. The
 * full-screen posts are not included; whoever wants them imports `eveningCovers`. In the check-in
 * post, the card picture and the button both open `/id/moments`, so a new target has to be set in
 * both. Its `containerStyle` follows the spreads of `image` and `buttons.plain` in order to
 * replace theirs.
 */
export const storePosts: readonly Post[] = [
  ...evenings.map(toPost),
  inStorePost(
    'inside-welcome',
    'in-store',
    {
      private_type: 'InboxWrapper',
      private_blocks: [
        text(welcome, 'title', { ...horizontalPadding, paddingTop: 24 }),
        text(
          bilingual(
            'Show your code at the till, and the points find you.',
            'レジで会員コードを。ポイントが、あなたを見つけます。',
          ),
          'small',
          { ...horizontalPadding, paddingTop: 6 },
        ),
        button(bilingual('Show my code', 'コードを表示'), '/id/qr'),
        { private_type: 'Divider', options: { color: 'transparent', thickness: 12 } },
      ],
    },
    welcome,
  ),
  inStorePost(
    'inside-card',
    'in-store',
    {
      private_type: 'WhiteInboxWrapper',
      private_blocks: [
        {
          ...image(cardImage('night'), 1.625),
          containerStyle: { ...horizontalPadding, paddingTop: 24 },
          link: '/id/moments',
        },
        ...head(
          bilingual('CHECK IN', 'チェックイン'),
          bilingual('Every visit counts. We count them', '来店のたびに、一回。数えています'),
        ),
        {
          private_type: 'CTA',
          text: bilingual('Check in here', 'ここでチェックイン'),
          ...buttons.plain,
          containerStyle: { ...blockPadding, justifyContent: 'flex-start', paddingBottom: 32 },
          actions: deepLink('/id/moments'),
        },
      ],
    },
    bilingual('Check in', 'チェックイン'),
  ),
  inStoreCollection(
    'harbor-street',
    bilingual('Second floor: the denim bar', '二階：デニムバー'),
    bilingual('Every wash we have, in every length.', 'すべての色落ちを、すべての丈で。'),
    'denim',
  ),
  inStoreCollection(
    'canal-yard',
    bilingual('By the window: shoes', '窓ぎわ：靴'),
    bilingual('Best light, worst temptation.', 'いちばんの光と、いちばんの誘惑。'),
    'featured-footwear',
  ),
  inStoreCollection(
    'lantern-lane',
    bilingual('At the back: candles', '奥へ：キャンドル'),
    bilingual('Follow your nose.', '香りのするほうへ。'),
    'candles',
  ),
];
