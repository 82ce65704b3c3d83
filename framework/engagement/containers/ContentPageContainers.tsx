import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { toPlace } from '../render/placement';
import { getPagePadding, type StackedPage } from './StackedPage';

type Props = { page: StackedPage; onPress: () => void };

/** The three areas of a page, one above the other. All of them together are pressed as one. */
export function ContentPageContainers({ onPress, page }: Props) {
  const { actions, backgroundContainer, bottomContainer, middleContainer, topContainer } = page;
  const areas = { topContainer, middleContainer, bottomContainer };
  return (
    <SafeAreaView style={styles.fill}>
      <View style={[styles.fill, getPagePadding(backgroundContainer)]}>
        {Object.entries(areas).map(([name, { element, options }]) => (
          <Pressable
            // A page that leads somewhere does so wherever it is pressed; on others, blocks are pressed by themselves.
            accessible={Boolean(actions?.type)}
            accessibilityRole={actions?.type ? 'button' : undefined}
            key={name}
            onPress={onPress}
            style={[styles.area, { justifyContent: toPlace(options?.verticalAlignment) }]}
          >
            {element}
          </Pressable>
        ))}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  area: { flexBasis: 'auto', flexGrow: 1, flexShrink: 1 },
});
