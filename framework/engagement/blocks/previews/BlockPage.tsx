import '@framework/engagement/blocks/registerBlocks';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { renderBlock } from '@framework/engagement/render/renderBlock';
import { Text } from '@platform/media/text';
import { createContext, type ReactNode, useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

type Props = {
  name: string;
  /** The blocks by description. */
  blocks: Readonly<Record<string, EngagementBlock>>;
};

/** Renders a sample. Tests override it to wrap the sample. */
export const RenderSampleContext = createContext<(block: EngagementBlock) => ReactNode>((block) =>
  renderBlock(defaultBlockComponents, block),
);

const context = { dynamicData: { firstName: 'June' }, handleAction: () => {}, language: 'ja' };

/**
 * A page of sample blocks, as wide as the window, each below its description. `npm run look --
 * framework/engagement/blocks/text/Text.preview.tsx text.png --height 3000`
 */
export function BlockPage({ blocks, name }: Props) {
  const render = useContext(RenderSampleContext);
  return (
    <EngagementContext value={context}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text accessibilityRole="header" style={styles.title}>
          {name}
        </Text>
        {Object.entries(blocks).map(([description, block]) => (
          <View key={description}>
            <Text style={styles.description}>{description}</Text>
            {render(block)}
          </View>
        ))}
      </ScrollView>
    </EngagementContext>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#fff', gap: 28, paddingVertical: 24 },
  title: { fontSize: 19, fontWeight: '600', paddingHorizontal: 16 },
  description: { color: '#767676', fontSize: 12, paddingBottom: 8, paddingHorizontal: 16 },
});
