/*
 * Builds a constant list of posts when the module loads: plain nested objects that name their
 * block in `private_type` and hold every visible text in English and Japanese. Three small
 * builders at the top turn a handle or a colour into a row with its image address, so a post
 * states a product once and the paths follow from it. Headlines that appear more than once are
 * constants, shared between a post, its card and its story. The magazine mixes this list with
 * other themes by index, so the order here decides which posts become neighbours.
 */
import { type BilingualText, bilingual } from '../bilingual';
import type { Post } from '../post';
import { button, card, cover, deepLink, head, image, likeAndShare, story, text } from './blocks';
import { product, scene, swatch } from './images';
import {
  arrowLink,
  black,
  blockPadding,
  buttons,
  cream,
  horizontalPadding,
  textStyles,
  white,
} from './styles';

/* Posts about fabrics and how to care for them. */

const divider = {
  private_type: 'Divider',
  options: { color: '#dcd6cc', thickness: 1 },
  containerStyle: horizontalPadding,
};

/**
 * A row for one cloth, with a square picture 48 wide beside its name and description. `color` is
 * the file name of a swatch and not a style colour: `'grey-marl'` becomes
 * `/swatches/grey-marl.png` on the image host, so a new value needs an image of that name there.
 * Spreading `blockPadding` into a new object adds the alignment to this row alone; changing the
 * shared object instead would move every other block that uses it.
 */
const fabricRow = (color: string, name: BilingualText, description: BilingualText) => ({
  private_type: 'TextWithIcon',
  containerStyle: { ...blockPadding, alignItems: 'center' },
  contents: {
    Image: { source: swatch(color), iconSpacing: 16, iconWidth: 48, ratio: 1 },
    Title: { text: name, textStyle: textStyles.link },
    Subtitle: { text: description, textStyle: textStyles.small },
  },
});

/**
 * A washing instruction next to a close-up of a product. The handle only picks the picture, for
 * example `/products/wend-straight-jean-ink/detail.jpg`, and the row has no link, so any product
 * that shows the step will do. It must still be a real one, because the test for products also
 * reads handles out of image paths. The step number is typed into the title in both languages;
 * when steps are moved, added or removed, renumber them by hand.
 */
const careStep = (handle: string, title: BilingualText, description: BilingualText) => ({
  private_type: 'IconText',
  containerStyle: blockPadding,
  verticalAlignment: 'top',
  contents: {
    Image: { source: product(handle, 'detail'), iconSpacing: 16, iconWidth: 72, ratio: 1 },
    Eyebrow: { enabled: true, text: title, textStyle: textStyles.link },
    Text: { text: description, textStyle: textStyles.small, containerStyle: { paddingTop: 2 } },
  },
});

/**
 * One line of the packing list. The id does three jobs: it is passed on as `productId`, picks the
 * front picture and completes the link, so `'osier-tee-black'` gives
 * `/products/osier-tee-black/front.jpg` and `/shop/PDP/osier-tee-black`. Passing one argument
 * keeps the three from drifting apart. An amount such as "2 tees" exists only in the label; no
 * number is handed to the block, so the label is the one place to change it.
 */
const packingItem = (productId: string, label: BilingualText) => ({
  text: label,
  productId,
  thumbnail: { source: product(productId, 'front') },
  link: { actions: deepLink(`/shop/PDP/${productId}`) },
});

/**
 * This headline and the next two are each used three times in their post: as its title, on its
 * card and at the head of its story. Change them here, in both languages, and the three places
 * stay the same.
 */
const guide = bilingual('A short guide to cloth', '布の、短い手引き');
const denim = bilingual('How to wash denim, if you must', 'デニムの洗いかた、どうしてもなら');
const bag = bilingual('One bag, two nights', 'かばんひとつ、二泊');
/**
 * Headline and body of the story inside the packing post, not of a post of their own. `roll`
 * serves both as that story's title and as the heading on the card that opens it.
 */
const roll = bilingual('Roll, don’t fold', 'たたまず、巻く');
const rolled = bilingual(
  'Sleeves in, hem up, and tight from the bottom. A rolled tee has no creases, and no opinions.',
  '袖を入れ、裾を上げ、下からきつく。巻いたTシャツには、しわも言い分もありません。',
);
/**
 * Title and visible heading of a post without a story, so it is used twice and not three times.
 * The same goes for the clog below.
 */
const wool = bilingual('Wool forgives', 'ウールは許す');
const clog = bilingual('Keeping a clog', 'クロッグと長く');

/**
 * The index matters: the magazine takes the first post of every theme, then the second, and so on,
 * so an insertion shifts all later posts here against the other themes. Ids must be unique across
 * the whole magazine. Where a post has a `slug`, its own link and its like and share block use
 * that and not the id: post `4107` is `guide-to-cloth` in both. Quiz answers keep one English
 * `value` for both languages, so only the labels are translated. In cards, `actions` follows the
 * spread of `arrowLink`, so the spread can't replace it.
 */
export const fabrics: readonly Post[] = [
  {
    id: '4107',
    slug: 'guide-to-cloth',
    title: guide,
    tags: ['discover', 'care', 'stories'],
    content: {
      private_type: 'FeaturedTopCard',
      containerStyle: { paddingBottom: 48 },
      contents: {
        Image: { ...cover(scene('the-linen-edit', 4), 1.1), link: '/discover/guide-to-cloth' },
        Text: {
          text: guide,
          textStyle: textStyles.title,
          containerStyle: { ...horizontalPadding, paddingTop: 18 },
        },
        CTA: {
          text: bilingual('Feel your way through', '手ざわりで読む'),
          ...arrowLink,
          actions: { type: 'story' },
        },
      },
      story: story(
        scene('the-linen-edit', 6),
        guide,
        text(
          bilingual(
            'Five cloths do most of the work in this shop. Here is who they are, and what they are like to live with.',
            'この店の仕事のほとんどは、五つの布がこなしています。それぞれの素顔と、暮らしぶりを。',
          ),
        ),
        fabricRow(
          'ecru',
          bilingual('Linen', 'リネン'),
          bilingual(
            'Cool at noon. Creases, and does not apologise.',
            '昼も涼しい。しわになっても、謝らない。',
          ),
        ),
        divider,
        fabricRow(
          'white',
          bilingual('Cotton', 'コットン'),
          bilingual('Gets on with everybody. Washes at anything.', '誰とでもうまくやる。どう洗っても平気。'),
        ),
        divider,
        fabricRow(
          'grey-marl',
          bilingual('Wool', 'ウール'),
          bilingual('Warm when wet, and airs itself overnight.', '濡れても暖かく、一晩で自分をととのえる。'),
        ),
        divider,
        fabricRow(
          'indigo',
          bilingual('Denim', 'デニム'),
          bilingual('Stiff at first. Loyal after that.', '最初は固い。そのあとは、忠実。'),
        ),
        divider,
        fabricRow(
          'camel',
          bilingual('Leather', 'レザー'),
          bilingual(
            'Feed it twice a year and it will outlive the car.',
            '年に二度の手入れで、車より長生きします。',
          ),
        ),
        {
          private_type: 'InteractiveQuiz',
          questionData: {
            questionLabel: bilingual('Which one is made of flax?', '亜麻からできているのは？'),
            segmentationKey: 'clothQuiz',
            answers: [
              { label: bilingual('Linen', 'リネン'), value: 'Linen' },
              { label: bilingual('Cotton', 'コットン'), value: 'Cotton' },
              { label: bilingual('Wool', 'ウール'), value: 'Wool' },
            ],
          },
          styles: {
            headerStyles: { backgroundColor: black },
            headerTextStyles: { ...textStyles.link, color: white },
            quizContainerStyles: { backgroundColor: cream, marginTop: 24 },
            answerButtonStylesActive: { backgroundColor: black, borderColor: black },
            answerStylesTextActive: { ...textStyles.link, color: white },
            answerStylesTextIdle: textStyles.link,
          },
        },
        likeAndShare('guide-to-cloth'),
      ),
    },
  },
  {
    id: 'washing-denim',
    title: denim,
    tags: ['discover', 'care'],
    content: {
      private_type: 'ImageCard',
      containerStyle: { paddingBottom: 48 },
      actions: { type: 'story' },
      contents: {
        Image: cover(product('moor-straight-jean-indigo'), 1.3),
        Text: {
          text: denim,
          textStyle: textStyles.heading,
          containerStyle: { ...horizontalPadding, paddingTop: 18 },
        },
        CTA: {
          text: bilingual('Three steps', '三つの手順'),
          ...arrowLink,
        },
      },
      story: story(
        product('moor-straight-jean-indigo', 'detail'),
        denim,
        careStep(
          'wend-straight-jean-ink',
          bilingual('1. Wait', '1. 待つ'),
          bilingual(
            'Six months, if you can bear it. Air them instead.',
            'できれば半年。そのあいだは、風にあてて。',
          ),
        ),
        careStep(
          'dorset-wide-jean-steel',
          bilingual('2. Inside out, cold', '2. 裏返して、水で'),
          bilingual(
            'On their own: indigo makes friends with white shirts.',
            '単独で。インディゴは白シャツと仲よくなりたがります。',
          ),
        ),
        careStep(
          'rue-wide-jean-indigo',
          bilingual('3. Hang by the hem', '3. 裾を上に干す'),
          bilingual('Their own weight does the ironing.', '自分の重みが、アイロンのかわり。'),
        ),
        button(bilingual('Shop denim', 'デニムを見る'), '/shop/pindex/denim'),
      ),
    },
  },
  {
    id: '4112',
    slug: 'two-nights',
    title: bag,
    tags: ['discover', 'stories'],
    content: card(
      {
        story: story(
          scene('bags', 3),
          bag,
          text(
            bilingual(
              'Everything on this list fits in one tote, with room for a book you will not read.',
              'このリストは、トートひとつに収まります。読まない本のぶんも空いています。',
            ),
          ),
          {
            private_type: 'RecipeList',
            containerStyle: blockPadding,
            textStyle: textStyles.body,
            items: [
              packingItem('corla-walden-tote-white', bilingual('1 tote', 'トート 1')),
              packingItem('foley-zip-hoodie-black', bilingual('1 hoodie, worn', 'パーカー 1、着ていく')),
              packingItem('osier-tee-black', bilingual('2 tees', 'Tシャツ 2')),
              packingItem(
                'wren-sport-sock-pine',
                bilingual('3 pairs of socks. Always three', '靴下 3足。かならず三足'),
              ),
              packingItem(
                'juniper-photo-book-navy',
                bilingual('1 book, for the look of it', '本 1冊、雰囲気のために'),
              ),
            ],
          },
          {
            private_type: 'ShopIngredients',
            text: bilingual('Shop the whole bag', 'かばんごと買う'),
            ...buttons.dark,
            containerStyle: { ...blockPadding, justifyContent: 'flex-start' },
            actions: { value: '/shop/pindex/bags?' },
          },
          card(
            { story: story(product('osier-tee-black', 'detail'), roll, text(rolled)) },
            text(roll, 'heading', { ...horizontalPadding, paddingTop: 24 }),
            { private_type: 'CTA', text: bilingual('Show me', '見せて'), ...arrowLink },
          ),
        ),
      },
      cover(scene('bags', 1), 1.1),
      ...head(
        bilingual('PACKING', '荷づくり'),
        bag,
        bilingual(
          'A list by somebody who has carried the other kind.',
          '重いほうを運んだことのある人のリスト。',
        ),
      ),
    ),
  },
  {
    id: 'wool-forgives',
    title: wool,
    tags: ['discover', 'care'],
    content: card(
      { path: '/shop/pindex/mens-apparel-knitwear' },
      {
        private_type: 'ImageWithText',
        containerStyle: horizontalPadding,
        contents: {
          Image: {
            ...image(scene('mens-apparel-knitwear', 1), 1.2),
            link: '/shop/pindex/mens-apparel-knitwear',
          },
          Text: {
            text: wool,
            textStyle: textStyles.heading,
            containerStyle: { paddingTop: 18 },
            subtitle: {
              text: bilingual(
                'Leave a jumper by the window overnight. By morning it has forgotten the bonfire.',
                'セーターは一晩、窓辺に。朝には、たき火のことを忘れています。',
              ),
              textStyle: textStyles.small,
              containerStyle: { paddingTop: 6 },
            },
          },
        },
      },
    ),
  },
  {
    id: 'keeping-a-clog',
    title: clog,
    tags: ['discover', 'care'],
    content: card(
      {},
      {
        private_type: 'FlexView',
        containerStyle: horizontalPadding,
        contents: {
          left: {
            options: { flex: 1, verticalAlignment: 'center' },
            items: [
              {
                ...image(product('norden-clog-sage'), 1),
                link: '/shop/pindex/slides-and-clogs',
              },
            ],
          },
          right: {
            containerStyle: { paddingLeft: 16 },
            options: { flex: 1, horizontalAlignment: 'left', verticalAlignment: 'center' },
            items: [
              text(clog, 'heading', {}),
              text(
                bilingual(
                  'Brush, wax, rest. In that order, once a month.',
                  'ブラシ、ワックス、休息。月に一度、この順で。',
                ),
                'small',
                { paddingTop: 6 },
              ),
              {
                ...button(bilingual('Shop clogs', 'クロッグを見る'), '/shop/pindex/slides-and-clogs'),
                containerStyle: { paddingTop: 14 },
              },
            ],
          },
        },
      },
    ),
  },
];
