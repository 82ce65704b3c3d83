import { onlyBlocks } from '@framework/engagement/blocks/registry';
import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import type { EngagementBlock } from '@framework/engagement/records';
import { drawBlock } from '@framework/engagement/render/drawBlock';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import { listRecords } from '@framework/engagement/service/listRecords';
import { memo } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

type Props = {
  items?: readonly EngagementBlock[];
  containerStyle?: StyleProp<ViewStyle>;
  cardContainerStyle?: StyleProp<ViewStyle>;
  plausibleService?: PlausibleService;
};

export const pictureBlocks = onlyBlocks('Image', 'ImageWithOverlay');

/** Pictures in rows of two. */
export const SideBySideImages = memo(function SideBySideImages(props: Props) {
  const { cardContainerStyle, containerStyle, items, plausibleService } = props;
  const { width } = useWindowDimensions();
  const insets = getHorizontalInsets(
    StyleSheet.flatten(containerStyle),
    StyleSheet.flatten(cardContainerStyle),
  );
  const shared = { parentWidth: (width - insets) / 2, plausibleService };
  return (
    <View style={containerStyle}>
      <View style={styles.row}>
        {listRecords(items).map((item, place) => {
          const picture = drawBlock(pictureBlocks, { ...shared, ...item });
          return (
            picture && (
              // biome-ignore lint/suspicious/noArrayIndexKey: pictures may lack names, and never change places.
              <View key={place} style={styles.half}>
                {picture}
              </View>
            )
          );
        })}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ half: { width: '50%' }, row: { flexDirection: 'row', flexWrap: 'wrap' } });
