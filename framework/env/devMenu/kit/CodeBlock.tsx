import { ScrollView, StyleSheet } from 'react-native';
import { Text } from './Text';
import { palette } from './theme';

/** Shows a text as code. Long lines scroll instead of wrapping. */
export const CodeBlock = ({ children }: { children: string }) => (
  <ScrollView style={styles.box}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Text type="code" selectable>
        {children}
      </Text>
    </ScrollView>
  </ScrollView>
);

const styles = StyleSheet.create({
  box: {
    flex: 1,
    backgroundColor: palette.neutralBgStrong,
    borderWidth: 1,
    borderColor: palette.neutralBorder,
    borderRadius: 6,
  },
  content: { padding: 12 },
});
