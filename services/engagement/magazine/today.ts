/*
 * Builds a fixed list of feed posts as plain data, with no logic at request time. Helpers from
 * `./blocks` make the nested content, `bilingual` pairs the English and Japanese texts, and the
 * shared styles are spread in and then adjusted, so a property written after a spread wins. Who
 * sees a post is stated beside its content, in `only` and `unless`, and is not decided here. The
 * list is created when the module loads, which is also when the countdown's end is calculated.
 */
import { type BilingualText, bilingual } from '../bilingual';
import type { Post } from '../post';
import { button, card, deepLink, head, image, linkedImage, publishedPage, text } from './blocks';
import { product, scene, swatch } from './images';
import {
  black,
  blockPadding,
  buttons,
  cream,
  gray,
  horizontalPadding,
  SCREEN_PADDING,
  textStyles,
  white,
} from './styles';

/* The first posts of the feed: a greeting, a coming event and a question. */

/** Returns the next Saturday at 10:00 UTC. */
function nextSaturday(): string {
  // The clock is read once, while `today` is being built, so the countdown's `endDate` stays the
  // same for as long as the module is loaded.
  const day = new Date();
  // `getUTCDay()` counts from Sunday as 0, so `(day + 1) % 7` is the number of days since the last
  // Saturday. On a Friday that is 6, which adds 1 day; on a Sunday it is 1, which adds 6. On a
  // Saturday it is 0, which adds 7, so even before 10:00 the result is a week later and never the
  // same day. A date past the end of the month rolls over into the next one.
  day.setUTCDate(day.getUTCDate() + 7 - ((day.getUTCDay() + 1) % 7));
  // Clears minutes, seconds and milliseconds too, or the drop would open at a random moment within
  // the hour. The day and the hour are both set in UTC; mixing in local setters would make the
  // result depend on the time zone of the machine.
  day.setUTCHours(10, 0, 0, 0);
  // The text ends in `Z`, so it names one moment for shoppers everywhere: 10:00 UTC is 19:00 in
  // Japan.
  return day.toISOString();
}

/**
 * Shared by both dismissible banners. Margins, not padding, hold the banner away from the screen's
 * edges, so that its background stops there too. `paddingRight` replaces the general 20 on that
 * side only. The notifications banner spreads this style and then sets its own `backgroundColor`,
 * which must stay after the spread to replace the cream.
 */
const bannerStyle = {
  backgroundColor: cream,
  marginBottom: 32,
  marginLeft: SCREEN_PADDING,
  marginRight: SCREEN_PADDING,
  padding: 20,
  paddingRight: 56,
};

/**
 * A dark button that fills the width it is given, for rows of two or three. `buttonStyle` must
 * follow the spread of `buttons.dark`, and replaces its whole `buttonStyle`; the inner spread
 * therefore copies the colors and border back. The side padding falls from 22 to 4, which leaves a
 * label 36 more units of width (44 - 8) in a narrow button.
 */
const halfWidthButton = (label: BilingualText, path: string) => ({
  text: label,
  ...buttons.dark,
  buttonStyle: { ...buttons.dark.buttonStyle, paddingHorizontal: 4, width: '100%' },
  actions: deepLink(path),
});

/**
 * Common to the chosen and the idle answers of the poll, so that choosing one changes its colors
 * but not its size or border. The black border also outlines the idle answer, which is white.
 */
const answerStyle = { borderColor: black, borderRadius: 0, borderWidth: 1, height: 44 };

/**
 * The two greetings use the same condition, one in `only` and one in `unless`, so a shopper gets
 * one or the other; someone without a `Login Status` counts as a guest. `Push Enabled` works the
 * other way: without that attribute, the condition for the notifications banner is not met. Poll
 * answers translate their `label` but keep one `value`, so a choice of "Rust" is the same in both
 * languages. In button rows, the last button has no right margin, which keeps the row flush with
 * the edge.
 */
export const today: readonly Post[] = [
  {
    id: 'hello-member',
    title: bilingual('Good to see you', 'おかえりなさい'),
    tags: ['discover'],
    only: { 'Login Status': ['Logged In'] },
    pin: 'top',
    content: {
      private_type: 'Container',
      containerStyle: { paddingBottom: 24, paddingTop: 24 },
      items: [
        // Reserves the line's height, since the name may load late or never.
        text(bilingual('{{firstName}}', '{{firstName}}'), 'eyebrow', { ...horizontalPadding, minHeight: 16 }),
        text(bilingual('{{greeting}}.', 'おかえりなさい。'), 'title', {
          ...horizontalPadding,
          paddingTop: 6,
        }),
        text(
          bilingual('Here is what we put aside for you.', 'あなたのために、取り置きしておきました。'),
          'small',
          {
            ...horizontalPadding,
            paddingTop: 6,
          },
        ),
      ],
    },
  },
  {
    id: 'hello-guest',
    title: bilingual('Good to see you', 'ようこそ'),
    tags: ['discover'],
    unless: { 'Login Status': ['Logged In'] },
    pin: 'top',
    content: {
      private_type: 'TextBanner',
      containerStyle: { ...horizontalPadding, paddingBottom: 32, paddingTop: 24 },
      contents: {
        Eyebrow: {
          enabled: true,
          text: bilingual('NEW HERE?', 'はじめての方へ'),
          textStyle: textStyles.eyebrow,
        },
        Text: {
          text: bilingual(
            'Tell us your size once. We will stop showing you the others.',
            'サイズを一度だけ教えてください。合わないものは、もう見せません。',
          ),
          textStyle: textStyles.title,
          containerStyle: { paddingBottom: 16, paddingTop: 8 },
        },
        CTA: {
          text: bilingual('Join Corla', '会員になる'),
          ...buttons.dark,
          containerStyle: { justifyContent: 'flex-start' },
          actions: deepLink('/loyalty'),
        },
      },
    },
  },
  {
    id: 'banner-early',
    title: bilingual('Members go first', '会員が先'),
    tags: ['discover'],
    only: { 'Login Status': ['Logged In'] },
    content: {
      private_type: 'DismissibleBanner',
      id: 'banner-early',
      containerStyle: bannerStyle,
      iconColor: 'dark',
      link: '/id/earlyAccess',
      items: [
        text(bilingual('Members go first', '会員が先'), 'heading', {}),
        text(
          bilingual('Twelve styles, a day before everybody else.', '十二のスタイルを、一日早く。'),
          'small',
          {
            paddingTop: 4,
          },
        ),
      ],
    },
  },
  {
    id: 'banner-notifications',
    title: bilingual('We only ring twice a week', 'お知らせは週に二度まで'),
    tags: ['discover'],
    only: { 'Push Enabled': ['No'] },
    content: {
      private_type: 'DismissibleBanner',
      id: 'banner-notifications',
      useBackground: true,
      backgroundImage: { source: swatch('navy') },
      // Makes the white text readable before the image has loaded.
      containerStyle: { ...bannerStyle, backgroundColor: black, overflow: 'hidden' },
      verticalAlignment: 'top',
      link: '/account/app-settings',
      items: [
        {
          ...text(
            bilingual(
              'We ring twice a week. Never at dinner.',
              'お知らせは週に二度。夕食どきには鳴らしません。',
            ),
            'heading',
            {},
          ),
          textStyle: { ...textStyles.heading, color: white },
        },
        {
          ...text(bilingual('Turn on notifications', '通知をオンにする'), 'small', { paddingTop: 4 }),
          textStyle: { ...textStyles.small, color: cream },
        },
      ],
    },
  },
  {
    id: 'drop-saturday',
    title: bilingual('The Saturday drop', '土曜のドロップ'),
    tags: ['discover', 'new'],
    content: card(
      {},
      linkedImage(scene('coming-soon', 2), bilingual('Coming soon', '近日発売'), '/shop/pindex/coming-soon'),
      ...head(
        bilingual('DROP', 'ドロップ'),
        bilingual('Twenty-four styles. One Saturday.', '二十四のスタイル、ひとつの土曜日。'),
        bilingual(
          'No queue, no lottery: it opens, and then it is gone.',
          '列も抽選もなし。始まって、なくなるだけ。',
        ),
      ),
      {
        private_type: 'InteractiveCountdown',
        endDate: nextSaturday(),
        title: { value: bilingual('Opens in', '開始まで') },
        containerStyle: { ...horizontalPadding, paddingTop: 18 },
        styles: {
          container: { borderColor: '#dcd6cc', borderRadius: 0, width: '100%' },
          dateLabel: { color: gray, fontFamily: textStyles.small.fontFamily, fontSize: 10 },
          timeSwatch: textStyles.body,
          title: { ...textStyles.small, color: black },
        },
        items: [button(bilingual('It is open', 'はじまりました'), '/shop/pindex/coming-soon')],
      },
    ),
  },
  {
    id: 'poll-colour',
    title: bilingual('Which colour comes back?', 'どの色を復刻する？'),
    tags: ['discover', 'stories'],
    content: card(
      {},
      {
        private_type: 'ImageGrid',
        containerStyle: horizontalPadding,
        options: { itemImageRadius: 100, numColumns: 2, spaceBetweenHorizontal: 60, textAlign: 'center' },
        items: [
          { source: swatch('rust'), ratio: 1, altText: bilingual('Rust', 'ラスト') },
          { source: swatch('lagoon'), ratio: 1, altText: bilingual('Lagoon', 'ラグーン') },
        ],
      },
      { private_type: 'Divider', options: { color: 'transparent', thickness: 20 } },
      {
        private_type: 'InteractivePoll',
        questionData: {
          questionLabel: bilingual(
            'One of these comes back in spring. You choose.',
            '春にどちらかを復刻します。選ぶのはあなた。',
          ),
          segmentationKey: 'springColour',
          answers: [
            { label: bilingual('Rust', 'ラスト'), value: 'Rust' },
            { label: bilingual('Lagoon', 'ラグーン'), value: 'Lagoon' },
          ],
        },
        styles: {
          questionStyles: { ...textStyles.body, textAlign: 'center' },
          answerStylesActive: { ...answerStyle, backgroundColor: black },
          answerStylesIdle: { ...answerStyle, backgroundColor: white },
          answerStylesTextActive: textStyles.button,
          answerStylesTextIdle: { ...textStyles.button, color: black },
        },
      },
      { private_type: 'Divider', options: { color: 'transparent', thickness: 24 } },
    ),
  },
  {
    id: 'two-doors',
    title: bilingual('Two doors', 'ふたつの扉'),
    tags: ['discover', 'new'],
    content: card(
      {},
      {
        private_type: 'SideBySideImages',
        containerStyle: horizontalPadding,
        items: [
          {
            ...image(product('look-garden-wall', 'outfit'), 0.8, bilingual('Women', 'ウィメンズ')),
            link: '/shop/pindex/womens',
          },
          {
            ...image(product('look-field-notes', 'outfit'), 0.8, bilingual('Men', 'メンズ')),
            link: '/shop/pindex/mens',
          },
        ],
      },
      {
        private_type: 'TwinCTA',
        containerStyle: blockPadding,
        buttonSpacing: { marginLeft: 12 },
        contents: {
          leftCTA: halfWidthButton(bilingual('Women', 'ウィメンズ'), '/shop/pindex/womens'),
          rightCTA: halfWidthButton(bilingual('Men', 'メンズ'), '/shop/pindex/mens'),
        },
      },
    ),
  },
  {
    id: 'parka-dates',
    title: bilingual('A parka with three dates', 'パーカーに、三つの日付'),
    tags: ['discover', 'new'],
    content: publishedPage(bilingual('release', 'release-ja')),
  },
  {
    id: 'gifts-in-three-sizes',
    title: bilingual('Presents, sorted', '贈りもの、整いました'),
    tags: ['discover', 'new'],
    content: card(
      {},
      linkedImage(scene('gifts', 4), bilingual('Gifts', 'ギフト'), '/shop/pindex/gifts'),
      ...head(
        bilingual('GIFTS', 'ギフト'),
        bilingual('Presents, sorted by who you forgot', '忘れていた相手から選ぶ、贈りもの'),
      ),
      {
        private_type: 'CTARow',
        containerStyle: blockPadding,
        items: [
          {
            ...halfWidthButton(bilingual('Home', 'ホーム'), '/shop/pindex/home'),
            containerStyle: { marginRight: 8 },
          },
          {
            ...halfWidthButton(bilingual('Kids', 'キッズ'), '/shop/pindex/kids'),
            containerStyle: { marginRight: 8 },
          },
          halfWidthButton(bilingual('Books', '本'), '/shop/pindex/books'),
        ],
      },
    ),
  },
];
