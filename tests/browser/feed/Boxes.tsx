import '@framework/engagement/blocks/registerBlocks';
import Blocks from '@framework/engagement/blocks/Blocks.preview';
import { RenderSampleContext } from '@framework/engagement/blocks/previews/BlockPage';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { PostBlocks } from '@framework/engagement/render/renderBlock';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { View } from 'react-native';

const text = (content: string) => ({ private_type: 'Text', text: content });
const centered = { alignItems: 'center', padding: 16 };

/** The boxes that may contain a block. Most are only as wide as their content, where phones ignore `flex: 1`. */
const boxes: Readonly<Record<string, (block: EngagementBlock) => EngagementBlock>> = {
  post: (block) => block,
  card: (block) => ({
    private_type: 'Card',
    containerStyle: centered,
    plainCard: true,
    private_blocks: [block],
  }),
  container: (block) => ({ private_type: 'Container', containerStyle: centered, items: [block] }),
  banner: (block) => ({
    private_type: 'DismissibleBanner',
    containerStyle: { ...centered, minHeight: 60 },
    items: [block],
  }),
  narrowBox: (block) => ({
    private_type: 'Container',
    containerStyle: { alignSelf: 'center', marginHorizontal: 16 },
    items: [{ ...block, containerStyle: { ...Object(block.containerStyle), flex: 1 } }],
  }),
  column: (block) => ({
    private_type: 'FlexView',
    contents: { left: { options: { flex: 2 }, items: [block] }, right: { items: [text('Linen')] } },
  }),
  row: (block) => ({
    private_type: 'ComponentRow',
    items: [text('New'), block],
  }),
  picture: (block) => ({
    private_type: 'ImageWithOverlay',
    source: sampleImage(),
    textOverlay: { enabled: true, items: [block], options: { horizontalAlignment: 'center' } },
  }),
};

/** A page with the samples of all kinds of block, each in the box that the page's URL names. */
export default function Boxes() {
  const box = new URLSearchParams(location.search).get('box') ?? 'post';
  const render = (block: EngagementBlock) => (
    <View testID={block.private_type}>
      <PostBlocks blocks={[boxes[box]?.(block) ?? block]} />
    </View>
  );
  return (
    <View aria-label={defaultBlockComponents.getNames().join(' ')} style={{ flex: 1 }} testID="kinds">
      <RenderSampleContext value={render}>
        <Blocks />
      </RenderSampleContext>
    </View>
  );
}
