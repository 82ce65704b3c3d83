/*
 * Builds the posts in the voice of the store staff: notes, films, overheard quotes and ways to get
 * help. `staffNote` creates a whole post from one product id, which supplies the picture, both
 * links into the app and the web address that is shared, so a wrong id breaks all of them
 * together. `videoSlide` and `quote` create only items, for the two carousels inside `shopFloor`.
 * Other posts are written out in place or refer to a published page. The helpers are constants
 * that run while `shopFloor` is being created, so they have to be defined above it.
 */
import { WEBSITE_HOST } from '@config/local';
import { type BilingualText, bilingual } from '../bilingual';
import type { Post } from '../post';
import {
  button,
  card,
  carouselSettings,
  cover,
  deepLink,
  head,
  image,
  paginationDots,
  publishedPage,
  story,
  text,
} from './blocks';
import { card as cardImage, fitted, place, product, scene, transparentImage, video } from './images';
import { arrowLink, buttons, cream, horizontalPadding, SCREEN_PADDING, textStyles, white } from './styles';

/* Posts by the staff of the retailer's stores, with their clothes, notes and videos. */

const staffNote = (
  id: string,
  name: string,
  from: BilingualText,
  avatar: string,
  message: BilingualText,
  productId: string,
): Post => ({
  id,
  title: message,
  tags: ['discover', 'stories'],
  content: {
    private_type: 'SimpleCard',
    containerStyle: { ...horizontalPadding, gap: 14, paddingBottom: 48 },
    contents: {
      Avatar: { source: cardImage(avatar), imageStyle: { borderRadius: 22, height: 44, width: 44 } },
      Username: { text: name, textStyle: textStyles.link },
      Date: { text: from, textStyle: textStyles.small },
      Text: { text: message, textStyle: textStyles.body },
      Image: {
        ...image(product(productId), 1.1),
        link: `/shop/PDP/${productId}`,
        outerContainerStyle: horizontalPadding,
      },
      Share: {
        message,
        url: `https://${WEBSITE_HOST}/products/${productId}`,
        containerStyle: { paddingLeft: 0 },
      },
      CTA: {
        text: bilingual('See it', '見る'),
        ...arrowLink,
        containerStyle: {},
        actions: deepLink(`/shop/PDP/${productId}`),
      },
    },
  },
});

/**
 * Creates one item of the film carousel: a still picture with a title over it, and the video that
 * belongs to it. `name` selects the video file and is never displayed; `title` is what shoppers
 * read. The number 0.75 appears twice and has to stay the same in both places, since the picture
 * is fitted to the proportions of the frame that shows it. The gradient is off but still has a
 * source, a transparent image. The title passes an empty container style, because the white box
 * around it brings its own padding of 8. The `image` parameter hides the imported block function
 * here.
 */
const videoSlide = (name: string, image: { uri: string }, title: BilingualText) => ({
  private_type: 'ImageWithOverlay',
  source: fitted(image, 0.75),
  useRatio: true,
  ratio: 0.75,
  video: { source: { src: video(name) }, closeIcon: { color: 'light', position: 'right' } },
  gradient: { enabled: false, source: transparentImage },
  textOverlay: {
    enabled: true,
    options: {
      horizontalAlignment: 'left',
      horizontalLeftDistanceFromEdge: 14,
      verticalAlignment: 'bottom',
      verticalDistanceFromEdge: 14,
      backgroundColor: white,
      padding: 8,
    },
    items: [text(title, 'link', {})],
  },
});

/**
 * Creates one item of the quotes carousel. The `CTA` slot has no action: it only holds the small
 * line below the quote, and `name` receives a place in a store, such as “Harbor Street, fitting
 * room 2”. The minimum height of 190 gives short quotes an equal height, while a longer one, or
 * one in larger type, can still grow beyond it.
 */
const quote = (message: BilingualText, name: BilingualText) => ({
  private_type: 'TextBanner',
  containerStyle: { backgroundColor: cream, minHeight: 190, padding: 20 },
  contents: {
    Text: { text: message, textStyle: textStyles.heading, containerStyle: { paddingBottom: 12 } },
    CTA: { text: name, textStyle: textStyles.small, containerStyle: { justifyContent: 'flex-start' } },
  },
});

/**
 * Shared by the title of the film's post, the text on its card and the heading of its story, so
 * that the three stay the same when the wording changes.
 */
const wadden = bilingual('We took a runner to the beach', 'ランナーを浜へ連れていきました');

/**
 * The posts are listed in a deliberate mix, with the two staff notes far apart. In the Wadden
 * film, the action `{ type: 'story' }` carries no target of its own and depends on the `story`
 * beside `contents`; removing that story would leave the card with nothing to open. The cards that
 * start with `{}` have no target as a whole, so their buttons, slides or links need their own.
 * Where a block spreads `arrowLink` or `buttons`, keys written after the spread, such as
 * `containerStyle`, replace the shared ones. The bilingual page ids, such as `store-finder` and
 * `store-finder-ja`, choose a page by language.
 */
export const shopFloor: readonly Post[] = [
  staffNote(
    'note-ilse',
    'Ilse',
    bilingual('Canal Yard, shoes', 'キャナル・ヤード、靴担当'),
    'reef',
    bilingual(
      'I have sold forty of these and bought two. The second pair is for when the first pair is at my sister’s.',
      '四十足売って、二足買いました。二足目は、一足目が妹の家にあるときのため。',
    ),
    'wmns-auden-runner-sage',
  ),
  {
    id: 'wadden-film',
    title: wadden,
    tags: ['discover', 'new', 'stories'],
    content: {
      private_type: 'VideoCard',
      containerStyle: { paddingBottom: 48 },
      actions: { type: 'story' },
      contents: {
        Video: {
          source: { src: video('wadden-runner'), ratio: 1 },
          autoPlay: true,
          muted: true,
          repeat: true,
          containerStyle: horizontalPadding,
        },
        Text: {
          text: wadden,
          textStyle: textStyles.heading,
          containerStyle: { ...horizontalPadding, paddingTop: 18 },
        },
        CTA: {
          text: bilingual('How it went', 'その結果'),
          ...arrowLink,
        },
      },
      story: story(
        product('wadden-runner-pine'),
        wadden,
        text(
          bilingual(
            'It walked eleven kilometres at low tide, crossed two channels and came back the same colour.',
            '引き潮に十一キロ歩き、水路をふたつ渡り、同じ色で帰ってきました。',
          ),
        ),
        image(product('wadden-runner-pine', 'detail'), 1.25),
        button(
          bilingual('See the Wadden Runner', 'ワッデン・ランナーを見る'),
          '/shop/PDP/wadden-runner-pine',
        ),
      ),
    },
  },
  {
    id: 'lanterns-film',
    title: bilingual('Lanterns, Thursday', '木曜の灯り'),
    tags: ['discover', 'events'],
    content: card(
      {},
      {
        private_type: 'Video',
        source: { src: video('lanterns'), ratio: 1 },
        muted: true,
        repeat: true,
        containerStyle: horizontalPadding,
      },
      {
        private_type: 'TextWithButton',
        containerStyle: { ...horizontalPadding, paddingTop: 18 },
        textFlex: 2,
        contents: {
          Text: {
            text: bilingual(
              'Every first Thursday we close when the lanterns do',
              '第一木曜は、灯りが消えるまで',
            ),
            textStyle: textStyles.heading,
          },
          CTA: {
            text: bilingual('Come by', '行ってみる'),
            ...buttons.dark,
            actions: deepLink('/corla-webview/locations'),
          },
        },
      },
    ),
  },
  {
    id: 'film-corner',
    title: bilingual('Under a minute', '一分以内'),
    tags: ['discover', 'stories'],
    content: card(
      {},
      ...head(
        bilingual('FILMS', 'フィルム'),
        bilingual('Under a minute, no talking', '一分以内、せりふなし'),
      ),
      {
        private_type: 'VideoCarousel',
        ...carouselSettings(66),
        pagination: paginationDots,
        items: [
          videoSlide('wadden-runner', product('wadden-runner-pine'), bilingual('The Wadden', 'ワッデン')),
          videoSlide('lanterns', place('lanterns'), bilingual('Lanterns', 'ランタン')),
        ],
      },
    ),
  },
  {
    id: 'find-a-store',
    title: bilingual('Find a store', '店舗を探す'),
    tags: ['discover', 'events'],
    content: publishedPage(bilingual('store-finder', 'store-finder-ja')),
  },
  {
    id: 'heard-in-the-shop',
    title: bilingual('Heard in the shop', '店で聞いたこと'),
    tags: ['discover', 'stories'],
    content: card(
      {},
      ...head(
        bilingual('HEARD IN THE SHOP', '店で聞いたこと'),
        bilingual('Nobody made these up', '作り話ではありません'),
      ),
      {
        private_type: 'CustomCarousel',
        ...carouselSettings(82),
        autoplay: { autoplayDelay: 3, autoplayInterval: 6 },
        loop: true,
        pagination: paginationDots,
        items: [
          quote(
            bilingual(
              '“Do you have this in a size that apologises?”',
              '「このサイズで、少しやさしいのはありますか」',
            ),
            bilingual('Harbor Street, fitting room 2', 'ハーバー・ストリート、試着室2'),
          ),
          quote(
            bilingual('“It is not a coat, it is a decision.”', '「これはコートじゃない。決断だ」'),
            bilingual('Canal Yard, by the mirror', 'キャナル・ヤード、鏡の前'),
          ),
          quote(
            bilingual('“My dog picked the colour. He was right.”', '「色は犬が選んだ。正解だった」'),
            bilingual('Lantern Lane, at the door', 'ランタン・レーン、入口'),
          ),
        ],
      },
    ),
  },
  {
    id: 'write-to-us',
    title: bilingual('Write to us', 'ご意見をお聞かせください'),
    tags: ['discover', 'care'],
    content: publishedPage(bilingual('feedback', 'feedback-ja')),
  },
  staffNote(
    'note-teo',
    'Teo',
    bilingual('Harbor Street, menswear', 'ハーバー・ストリート、メンズ担当'),
    'dawn',
    bilingual(
      'People ask which overshirt is warmest. The one you are wearing when you leave.',
      'いちばん暖かいオーバーシャツは？ 着て帰る、その一枚です。',
    ),
    'field-overshirt-stone',
  ),
  {
    id: 'ask-the-floor',
    title: bilingual('Ask the shop floor', 'スタッフに聞く'),
    tags: ['discover', 'care'],
    content: card(
      {},
      cover(scene('looks', 2), 1.4),
      ...head(
        bilingual('HELP', 'ヘルプ'),
        bilingual('Between sizes? Ask somebody with a tape measure', 'サイズに迷ったら、巻き尺を持った人に'),
      ),
      {
        private_type: 'StackedButtons',
        containerStyle: { paddingLeft: SCREEN_PADDING, paddingRight: SCREEN_PADDING, paddingTop: 18 },
        buttonSpacing: { marginBottom: 10 },
        contents: {
          topCTA: {
            text: bilingual('Write to us', '質問する'),
            ...buttons.dark,
            containerStyle: { justifyContent: 'flex-start' },
            actions: deepLink('/account/help'),
          },
          bottomCTA: {
            text: bilingual('Set my sizes', 'サイズを登録'),
            ...buttons.plain,
            containerStyle: { justifyContent: 'flex-start' },
            actions: deepLink('/account/my-preferences'),
          },
        },
      },
    ),
  },
];
