import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { scenery } from '@framework/engagement/blocks/previews/scenery';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';

const backgrounds = ['#d7dfe0', '#e7dccb', '#cfd8c8', '#e0d3d7'];
const names = ['Linen shirt', 'Wool coat with a hood that can be taken off', 'Tee', 'シルクドレス'];
const sides = { paddingLeft: 16, paddingRight: 16 };
const dots = { dotColor: '#1f2022', dotSize: 8, dotSpacing: 4, position: 'default', positionOffset: 0 };
const onImage = { ...dots, dotColor: '#fff', position: 'over', positionOffset: 20 };

const image = (background: string, ratio = 0.8) => ({
  private_type: 'Image',
  source: sampleImage(background),
  useRatio: true,
  ratio,
});
const images = backgrounds.map((background) => image(background));
const shirts = backgrounds.map((background, index) => ({
  source: sampleImage(background),
  ratio: 0.8,
  showText: true,
  header: { value: names[index] },
  text: { value: 'From $49' },
}));
const overlays = ['A', 'B'].map((name) => ({
  private_type: 'ImageWithOverlay',
  source: scenery,
  useRatio: true,
  ratio: 1.2,
  textOverlay: {
    enabled: true,
    items: [{ private_type: 'Text', text: `Story ${name}`, textStyle: { color: '#fff', fontSize: 22 } }],
    options: { horizontalLeftDistanceFromEdge: 16, verticalDistanceFromEdge: 16 },
  },
}));

export default () => (
  <BlockPage
    blocks={{
      'CustomCarousel: one slide at a time, with dots on top': {
        private_type: 'CustomCarousel',
        containerStyle: sides,
        items: overlays,
        options: { itemWidthPercent: 100, itemHorizontalPaddingPercent: 10 },
        pagination: onImage,
      },
      'CustomCarousel: the active slide in the middle, looping': {
        private_type: 'CustomCarousel',
        containerStyle: sides,
        items: images,
        loop: true,
        options: {
          activeSlideAlignment: 'center',
          inactiveSlideOpacity: 0.6,
          inactiveSlideScale: 0.9,
          itemWidthPercent: 60,
          itemHorizontalPaddingPercent: 0,
        },
        pagination: dots,
      },
      'ImageCarousel: texts and a counter': {
        private_type: 'ImageCarousel',
        containerStyle: sides,
        headerStyle: { fontSize: 14, fontWeight: '600' },
        items: shirts,
        options: { itemWidthPercent: 44, itemHorizontalPaddingPercent: 12, textPadding: { paddingTop: 8 } },
        pageCounter: true,
        pageCounterStyle: { alignItems: 'center', paddingTop: 12 },
      },
      'ImageCarouselV2: the ratio of the first slide, and a link to more': {
        private_type: 'ImageCarouselV2',
        containerStyle: sides,
        fixedRatio: true,
        items: [
          {
            ...image('#d7dfe0', 1),
            link: '/shop',
            textBelowImage: {
              enabled: true,
              items: [{ private_type: 'Text', text: 'Shirts' }],
              options: { backgroundColor: '#f4f1ec', padding: 12 },
            },
          },
          image('#e7dccb', 2),
          image('#cfd8c8', 0.5),
        ],
        options: { itemWidthPercent: 40, itemHorizontalPaddingPercent: 8 },
        viewMore: { enabled: true, link: '/shop', text: 'See all', textStyle: { fontWeight: '600' } },
      },
      'ImageCarouselV2: a carousel in its first slide': {
        private_type: 'ImageCarouselV2',
        containerStyle: sides,
        items: [
          {
            private_type: 'ImageCarousel',
            items: shirts,
            options: { itemWidthPercent: 80, itemHorizontalPaddingPercent: 8 },
            pagination: dots,
          },
          image('#e7dccb'),
        ],
        options: { itemWidthPercent: 80, itemHorizontalPaddingPercent: 16 },
      },
      'StackedImageCarousel: a single slide in the last column': {
        private_type: 'StackedImageCarousel',
        containerStyle: sides,
        items: [...images, image('#dcdccb')],
        options: { itemWidthPercent: 45, itemHorizontalPaddingPercent: 8 },
        pagination: dots,
      },
    }}
    name="Carousel blocks"
  />
);
