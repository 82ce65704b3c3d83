import { Pressable } from '@platform/controls/pressable';
import { Fragment, type ReactElement, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Tab = {
  tab: ReactElement;
  /** Replaces the tab while its content is shown. */
  activeTab: ReactElement;
  renderContent: () => ReactNode;
};

type Props = {
  tabs: readonly Tab[];
  initialIndex?: number;
  /** Called for every press on a tab, even on the selected one. */
  onTabSwitch?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
  tabContainerStyle?: StyleProp<ViewStyle>;
  tabTouchableStyle?: StyleProp<ViewStyle>;
};

/** Tabs side by side, with the content of the selected tab below them. */
export function TabbedContainer({
  initialIndex = 0,
  onTabSwitch,
  style,
  tabContainerStyle,
  tabs,
  tabTouchableStyle,
}: Props) {
  const [selected, setSelected] = useState(initialIndex);
  const select = (index: number) => {
    setSelected(index);
    onTabSwitch?.(index);
  };
  return (
    <View style={style}>
      <View accessibilityRole="tablist" style={[styles.row, tabContainerStyle]}>
        {tabs.map(({ activeTab, tab }, index) => {
          const isSelected = index === selected;
          return (
            <Pressable
              accessibilityRole="tab"
              aria-selected={isSelected}
              // biome-ignore lint/suspicious/noArrayIndexKey: tabs are identified by their position.
              key={index}
              onPress={() => select(index)}
              style={[styles.tab, tabTouchableStyle]}
            >
              {isSelected ? activeTab : tab}
            </Pressable>
          );
        })}
      </View>
      <Fragment key={selected}>{tabs[selected]?.renderContent()}</Fragment>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { flex: 1, justifyContent: 'center', minHeight: 44 },
});
