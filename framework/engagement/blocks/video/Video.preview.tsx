import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { env } from '@framework/env/env';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';

const source = { src: `https://${env.engagement.imageHost}/files/lanterns.mp4`, ratio: 1.5 };
const sides = { marginLeft: 16, marginRight: 16 };
const title = { fontSize: 20, fontWeight: '600' };

export default () => (
  <BlockPage
    blocks={{
      'Video: waits for a press': { private_type: 'Video', containerStyle: sides, source },
      'Video: half as wide as the window': { private_type: 'Video', height: 120, source, width: '50%' },
      VideoCard: {
        private_type: 'VideoCard',
        containerStyle: sides,
        contents: {
          Video: { autoPlay: true, muted: true, repeat: true, source },
          Text: { text: 'Lanterns', textStyle: title, containerStyle: { paddingVertical: 8 } },
          CTA: { text: 'Read more', containerStyle: { justifyContent: 'flex-start' } },
        },
        story: { private_blocks: [] },
      },
      VideoCarousel: {
        private_type: 'VideoCarousel',
        containerStyle: { paddingLeft: 16, paddingRight: 16 },
        items: ['#d7dfe0', '#e7dccb', '#cfd8c8'].map((background) => ({
          private_type: 'ImageWithOverlay',
          source: sampleImage(background),
          useRatio: true,
          ratio: 1.2,
          video: { source },
          textBelowImage: { enabled: true, items: [{ private_type: 'Text', text: 'Play the film' }] },
        })),
        options: { itemWidthPercent: 80, itemHorizontalPaddingPercent: 10 },
        pagination: { dotColor: '#1f2022', dotSize: 8, dotSpacing: 4, position: 'default' },
      },
    }}
    name="Video blocks"
  />
);
