/*
 * Renders a wrapping row of pressable titles, each with a thin line below that gets its color only
 * on the active tab. The selection is not stored here: a press hands the tab's key to `changeTab`,
 * and the highlight moves once the parent passes a new `activeTab`. Pressing the tab that is
 * already active calls `changeTab` as well.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';
import { createStyles, useStyles } from '@/theme/styles';

/**
 * `tab` is also the React key, so it must be unique within `tabItems`.
 */
type TabItem<T extends string> = { tab: T; title: string };

type Props<T extends string> = {
  activeTab: T;
  changeTab: (tab: T) => void;
  tabItems: readonly TabItem<T>[];
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Comes after `textStyle`, so it wins where both set the same property.
   */
  inactiveTextStyle?: StyleProp<TextStyle>;
  textType?: TextType;
};

/** Tabs for the parts of a screen, one of which is visible. */
export function TabBar<T extends string>({
  activeTab,
  changeTab,
  tabItems,
  containerStyle,
  textStyle,
  inactiveTextStyle,
  textType = 'proxima-sm',
}: Props<T>) {
  const { styles } = useStyles(stylesFactory);
  return (
    <View accessibilityRole="tablist" style={[styles.row, containerStyle]}>
      {tabItems.map(({ tab, title }) => {
        // If `activeTab` matches no item, no tab is marked or reported as selected. Inactive tabs
        // render the line too, without a color, so a change of tab doesn't shift the layout.
        const isActive = tab === activeTab;
        return (
          <Pressable
            accessibilityLabel={title}
            accessibilityRole="tab"
            aria-selected={isActive}
            hitSlop={12}
            key={tab}
            onPress={() => changeTab(tab)}
          >
            <Text style={[textStyle, !isActive && inactiveTextStyle]} type={textType}>
              {title}
            </Text>
            <View style={[styles.line, isActive && styles.activeLine]} />
          </Pressable>
        );
      })}
    </View>
  );
}

const stylesFactory = createStyles(({ textLinkPrimary }) => ({
  // Larger text takes a second row.
  row: { columnGap: 24, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  line: { height: 1, marginTop: 4 },
  activeLine: { backgroundColor: textLinkPrimary },
}));
