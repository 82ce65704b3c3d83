import './registerBlocks';
import { bannerBlocks } from './banner/DismissibleBanner';
import { customCarouselBlocks } from './carousel/CustomCarouselBlock';
import { imageBlocks } from './image/SideBySideImages';
import { overlayBlocks } from './image/TextOverlay';
import { rowBlocks } from './layout/ComponentRow';
import { containerBlocks } from './layout/Container';
import { columnBlocks } from './layout/FlexView';
import { type BlockRegistry, defaultBlockComponents } from './registry';

/** The block types in published posts. */
const published = [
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

test('every published block type can still be rendered', () => {
  expect(published.filter((name) => !defaultBlockComponents.find(name))).toEqual([]);
});

const blockNames = defaultBlockComponents.getNames();
const allExcept = (...excluded: string[]) => blockNames.filter((name) => !excluded.includes(name));
const interactive = blockNames.filter((name) => name.startsWith('Interactive'));

test.each<[string, BlockRegistry, string[]]>([
  ['a container', containerBlocks, allExcept('Container', 'FlexView', 'DashboardOrv')],
  ['an image', overlayBlocks, allExcept('ImageWithOverlay', 'FlexView', 'DashboardOrv', ...interactive)],
  ['a banner', bannerBlocks, allExcept('DismissibleBanner', 'FlexView', 'DashboardOrv', ...interactive)],
  ['a row', rowBlocks, ['Text', 'Image', 'CTA', 'ComponentRow', 'InteractiveLike', 'InteractiveShare']],
  [
    'a column',
    columnBlocks,
    [
      ...['Text', 'Image', 'CTA', 'ComponentRow', 'CreateContent', 'Divider', 'Container', 'IconText'],
      ...['ImageWithOverlay', ...interactive],
    ],
  ],
  [
    'a carousel',
    customCarouselBlocks,
    ['Text', 'IconText', 'TextBanner', 'ImageWithOverlay', 'ImageWithText', 'Image'],
  ],
  ['side-by-side images', imageBlocks, ['Image', 'ImageWithOverlay']],
])('%s can contain exactly its allowed block types', (_parent, registry, allowed) => {
  expect(registry.getNames().sort()).toEqual([...allowed].sort());
});
