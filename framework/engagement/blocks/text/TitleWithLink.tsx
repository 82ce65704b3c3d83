import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { Pressable } from '@platform/controls/pressable';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextBlock, type TextRecord } from './TextBlock';

type Props = {
  contents?: { Text?: TextRecord; TextLink?: TextRecord & { enabled?: boolean } };
  containerStyle?: StyleProp<ViewStyle>;
  titleContainer?: StyleProp<ViewStyle>;
  feedType?: string;
  activeOpacity?: number;
  cid?: string;
  plausibleService?: PlausibleService;
};

/** A title, and a link at the end of its row. */
export const TitleWithLink = memo(function TitleWithLink(props: Props) {
  const { cid, containerStyle, contents = {}, feedType, plausibleService, titleContainer } = props;
  const { Text, TextLink } = contents;
  const press = useConditionalAction(plausibleService);
  const opacity = usePressedOpacity(props.activeOpacity);
  return (
    <View accessible={isAccessible(Text?.accessibilityLabel, Text?.accessibilityRole)} style={containerStyle}>
      <View style={styles.row}>
        <View style={[styles.title, titleContainer]}>
          <TextBlock {...Text} />
        </View>
        {TextLink?.enabled && (
          <View style={styles.link}>
            <Pressable
              activeOpacity={opacity}
              onPress={() => press({ link: TextLink.link, feedType, componentId: cid })}
            >
              {/* A text with a link of its own takes the press itself. */}
              <TextBlock {...TextLink} />
            </Pressable>
          </View>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  link: { alignItems: 'flex-end', flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
  title: { alignItems: 'flex-start', flex: 3 },
});
