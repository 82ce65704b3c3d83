import { Fragment, type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef, useSharedValue } from 'react-native-reanimated';
import { Gap } from '@/components/ui/Gap';
import { Text } from '@/components/ui/Text/Text';
import { type AlphabetItem, type AlphabetSection, groupByAlphabet } from './groupByAlphabet';
import { HEADER_KEY } from './letterPositions';
import { MenuBrandsAlphabetIndex } from './MenuBrandsAlphabetIndex';

type Props = {
  items: readonly AlphabetItem[];
  renderRow: (item: AlphabetItem) => ReactNode;
  renderSectionHeader?: (section: AlphabetSection) => ReactNode;
  renderSectionFooter?: (section: AlphabetSection) => ReactNode;
  listHeaderComponent?: ReactNode;
  listFooterComponent?: ReactNode;
  showAlphabetIndex?: boolean;
};

/** A list with a section for each letter, and an alphabetical index for scrolling. */
export function BrandsAlphabetList({
  items,
  listFooterComponent,
  listHeaderComponent,
  renderRow,
  renderSectionFooter,
  renderSectionHeader = renderTitle,
  showAlphabetIndex = true,
}: Props) {
  const list = useAnimatedRef<Animated.ScrollView>();
  const [measuredHeights] = useState(() => new Map<string, number>());
  const heights = useSharedValue<Record<string, number>>({});
  const sections = groupByAlphabet(items);

  const measure = (key: string) => (event: LayoutChangeEvent) => {
    measuredHeights.set(key, event.nativeEvent.layout.height);
    heights.set(Object.fromEntries(measuredHeights));
  };

  return (
    <View style={styles.frame}>
      <Animated.ScrollView ref={list} showsVerticalScrollIndicator={false}>
        <View onLayout={measure(HEADER_KEY)}>{listHeaderComponent}</View>
        {sections.map((section) => (
          <View key={section.title} onLayout={measure(section.title)}>
            {renderSectionHeader(section)}
            {section.data.map((item) => (
              <Fragment key={item.key}>{renderRow(item)}</Fragment>
            ))}
            {renderSectionFooter?.(section)}
          </View>
        ))}
        {listFooterComponent}
      </Animated.ScrollView>
      {showAlphabetIndex && (
        <MenuBrandsAlphabetIndex heights={heights} letters={sections.map(({ title }) => title)} list={list} />
      )}
    </View>
  );
}

const renderTitle = ({ title }: AlphabetSection) => (
  <>
    <Text accessibilityRole="header" type="georgia-md">
      {title}
    </Text>
    <Gap height={14} />
  </>
);

const styles = StyleSheet.create({ frame: { flex: 1 } });
