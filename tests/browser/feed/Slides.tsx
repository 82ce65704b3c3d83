import '@framework/engagement/blocks/registerBlocks';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import { type EngagementAction, EngagementContext } from '@framework/engagement/render/contexts';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { env } from '@framework/env/env';
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const source = { src: `https://${env.engagement.imageHost}/files/lanterns.mp4`, ratio: 1.5 };

const textSlide = (text: string) => ({
  private_type: 'Text',
  text,
  containerStyle: { backgroundColor: '#d7dfe0', height: 150 },
});
const options = { itemWidthPercent: 80, itemHorizontalPaddingPercent: 10 };

const blocks = [
  {
    private_type: 'ImageCarousel',
    accessibilityLabel: 'Endless',
    items: ['One', 'Two', 'Three'].map((value) => ({ header: { value }, ratio: 2, showText: true })),
    loop: true,
    options,
    pageCounter: true,
  },
  {
    private_type: 'Card',
    actions: { type: 'deep-link', value: '/card' },
    private_blocks: [
      {
        private_type: 'ImageCarouselV2',
        items: [
          {
            ...textSlide('Linen'),
            textBelowImage: { enabled: true, items: [{ private_type: 'Text', text: 'More' }] },
          },
          textSlide('Wool'),
        ],
        options,
      },
    ],
  },
  {
    private_type: 'VideoCarousel',
    items: [
      {
        ...textSlide('Lanterns'),
        textBelowImage: { enabled: true, items: [{ private_type: 'Text', text: 'Play the film' }] },
        video: { source },
      },
    ],
    options,
  },
  {
    private_type: 'ImageCarouselV2',
    autoplay: { autoplayDelay: 0.4, autoplayInterval: 0.4 },
    items: ['Silk', 'Denim', 'Felt', 'Cord'].map(textSlide),
    options,
  },
  {
    private_type: 'StackedImageCarousel',
    items: [
      {
        private_type: 'ImageCarousel',
        accessibilityLabel: 'Inner',
        items: ['Amber', 'Ochre'].map((value) => ({ header: { value }, ratio: 2, showText: true })),
        pageCounter: true,
      },
      textSlide('Slate'),
      textSlide('Basalt'),
      textSlide('Chalk'),
    ],
    options,
  },
  {
    private_type: 'ComponentRow',
    items: [
      {
        private_type: 'Text',
        text: 'Members see the drop a day before everybody else, and pay no shipping.',
      },
      { private_type: 'CTA', text: 'Join now' },
    ],
  },
  { ...textSlide('Further down'), containerStyle: { height: 500 } },
  { private_type: 'Video', autoPlay: true, muted: true, repeat: true, source },
  { private_type: 'Video', fullscreen: true, source },
];

/** The page for `slides.spec.ts`, with carousels and videos of the feed. */
export default function Slides() {
  const [handledActions, setHandledActions] = useState<EngagementAction[]>([]);
  return (
    <SafeAreaProvider>
      <EngagementContext value={{ handleAction: (action) => setHandledActions([...handledActions, action]) }}>
        <ScrollView accessibilityLabel="Screen">
          <Text>Followed: {handledActions.map(({ value }) => String(value)).join()}</Text>
          {renderBlockList(defaultBlockComponents, blocks)}
        </ScrollView>
      </EngagementContext>
    </SafeAreaProvider>
  );
}
