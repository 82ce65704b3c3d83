import { grays, palette, types } from '@framework/ui-kit/style/palette';
import { TouchableOpacityLink } from '@offered/framework/ui-kit/TouchableLink/TouchableLink';
import { Text } from '@platform/media/text';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

type Item = {
  title: string;
  href?: string;
  /** Without this handler, the title is not a link. */
  onPress?: (press: GestureResponderEvent) => void;
};

type Props = {
  items: readonly Item[];
  separator?: string;
  showTrailingSeparator?: boolean;
  style?: StyleProp<ViewStyle>;
  breadcrumbContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  titleClickableStyle?: StyleProp<TextStyle>;
  titleDisabledStyle?: StyleProp<TextStyle>;
  separatorStyle?: StyleProp<TextStyle>;
};

/** The path of categories that leads to the current page. */
export function Breadcrumbs({ items, separator, showTrailingSeparator = false, titleStyle, ...rest }: Props) {
  return (
    <View style={[styles.row, rest.style]}>
      {items.map(({ href, onPress, title }, index) => (
        // Title and separator wrap together.
        // biome-ignore lint/suspicious/noArrayIndexKey: breadcrumbs are identified by their position.
        <View key={index} style={[styles.item, rest.breadcrumbContainerStyle]}>
          {onPress ? (
            <TouchableOpacityLink hitSlop={HIT_SLOP} href={href} onPress={onPress} style={styles.link}>
              <Text style={[styles.title, styles.linkTitle, titleStyle, rest.titleClickableStyle]}>
                {title}
              </Text>
            </TouchableOpacityLink>
          ) : (
            <Text style={[styles.title, titleStyle, rest.titleDisabledStyle]}>{title}</Text>
          )}
          {(showTrailingSeparator || index < items.length - 1) && (
            <Text aria-hidden style={[styles.title, styles.separator, rest.separatorStyle]}>
              {separator || '>'}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

/** Extends a link's press area to the next line, and halfway to the next title. */
const HIT_SLOP = { bottom: 3, left: 10, right: 10, top: 3 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  item: {
    alignItems: 'center',
    flexDirection: 'row',
    flexShrink: 1,
    marginRight: 10,
    marginVertical: 3,
    minHeight: 38,
  },
  link: { alignSelf: 'stretch', flexShrink: 1, justifyContent: 'center' },
  title: { ...types.small, color: grays.six, flexShrink: 1 },
  linkTitle: { color: palette.primary },
  separator: { flexShrink: 0, marginLeft: 10 },
});
