import './registerBlocks';
import { bannerBlocks } from './banner/DismissibleBanner';
import { customCarouselBlocks } from './carousel/CustomCarouselBlock';
import { pictureBlocks } from './image/SideBySideImages';
import { overlayBlocks } from './image/TextOverlay';
import { rowBlocks } from './layout/ComponentRow';
import { containerBlocks } from './layout/Container';
import { columnBlocks } from './layout/FlexView';
import { type BlockRegistry, defaultBlockComponents } from './registry';

/** Every kind of block that editors can choose. */
const kinds = [
  ...['Text', 'Divider', 'TextBanner', 'TextWithIcon', 'IconText', 'TitleWithLink', 'TextWithButton'],
  ...['CTA', 'TwinCTA', 'StackedButtons', 'CTARow', 'Share'],
  ...['Container', 'ComponentRow', 'FlexView', 'InboxWrapper', 'WhiteInboxWrapper'],
  ...['Image', 'FullScreenImageCard', 'ImageGrid', 'ImageWithText', 'SideBySideImages', 'ImageWithOverlay'],
  ...['Video', 'VideoCard'],
  ...['CustomCarousel', 'ImageCarousel', 'ImageCarouselV2', 'StackedImageCarousel', 'VideoCarousel'],
  ...['GridWall', 'ProductCarousel', 'ShopIngredients', 'RecipeList'],
  ...['Card', 'SimpleCard', 'story', 'FeaturedTopCard', 'ImageCard', 'Event', 'EventCard'],
  ...['InteractivePoll', 'InteractiveQuiz', 'InteractiveLike', 'InteractiveShare', 'InteractiveCountdown'],
  ...['DashboardOrv', 'DismissibleBanner', 'CreateContent'],
];

const allBut = (...left: string[]) => kinds.filter((kind) => !left.includes(kind));
const answered = kinds.filter((kind) => kind.startsWith('Interactive'));

test.each<[string, BlockRegistry, number, string[]]>([
  ['a post', defaultBlockComponents, 49, kinds],
  ['a container', containerBlocks, 46, allBut('Container', 'FlexView', 'DashboardOrv')],
  ['a picture', overlayBlocks, 41, allBut('ImageWithOverlay', 'FlexView', 'DashboardOrv', ...answered)],
  ['a banner', bannerBlocks, 41, allBut('DismissibleBanner', 'FlexView', 'DashboardOrv', ...answered)],
  ['a row', rowBlocks, 6, ['Text', 'Image', 'CTA', 'ComponentRow', 'InteractiveLike', 'InteractiveShare']],
  [
    'a column',
    columnBlocks,
    14,
    [
      ...['Text', 'Image', 'CTA', 'ComponentRow', 'CreateContent', 'Divider', 'Container', 'IconText'],
      ...['ImageWithOverlay', ...answered],
    ],
  ],
  [
    'a carousel',
    customCarouselBlocks,
    6,
    ['Text', 'IconText', 'TextBanner', 'ImageWithOverlay', 'ImageWithText', 'Image'],
  ],
  ['a pair of pictures', pictureBlocks, 2, ['Image', 'ImageWithOverlay']],
])('%s can hold exactly its kinds of block', (_holder, registry, count, held) => {
  expect(held).toHaveLength(count);
  expect(registry.getNames().sort()).toEqual([...held].sort());
});
