import { Pressable } from '@platform/controls/pressable';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { toPlace } from '../render/placement';
import { getPagePadding, type StackedPage } from './StackedPage';

type Props = { page: StackedPage; onPress: () => void };

/** The three areas of a page, one above the other, which are pressed as one. */
export function ContentPageContainers({ onPress, page }: Props) {
  const { actions, backgroundContainer, bottomContainer, middleContainer, topContainer } = page;
  const areas = { topContainer, middleContainer, bottomContainer };
  return (
    <SafeAreaView style={styles.fill}>
      <Pressable
        // A page with an action follows it wherever it is pressed; on others, blocks are pressed by themselves. The
        // page has no role of a button, since there may be buttons in it.
        accessible={Boolean(actions?.type)}
        accessibilityRole={actions?.type ? 'link' : undefined}
        activeOpacity={1}
        onPress={onPress}
        style={[styles.fill, getPagePadding(backgroundContainer)]}
      >
        {Object.entries(areas).map(([name, { element, options }]) => (
          <View key={name} style={[styles.area, { justifyContent: toPlace(options?.verticalAlignment) }]}>
            {element}
          </View>
        ))}
      </Pressable>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  area: { flexBasis: 'auto', flexGrow: 1, flexShrink: 1 },
});
