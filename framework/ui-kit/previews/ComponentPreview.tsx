import { Text } from '@platform/media/text';
import { type PropsWithChildren, useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackgroundContext, backgrounds, useBackground } from './background';

/**
 * Shows a component of the kit in its states, on a light and on a dark background. Nested previews become sections.
 *
 *     npm run look -- framework/ui-kit/Button/Button.preview.tsx button.png --width 800
 */
export function ComponentPreview({ children, name }: PropsWithChildren<{ name: string }>) {
  const isNested = useContext(BackgroundContext) !== undefined;
  const section = <Section name={name}>{children}</Section>;
  if (isNested) return section;
  return (
    <ScrollView contentContainerStyle={styles.panes}>
      {Object.values(backgrounds).map((background) => (
        <BackgroundContext key={background.background} value={background}>
          <View style={[styles.pane, { backgroundColor: background.background }]}>{section}</View>
        </BackgroundContext>
      ))}
    </ScrollView>
  );
}

function Section({ children, name }: PropsWithChildren<{ name: string }>) {
  const { textColor, borderColor } = useBackground();
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={[styles.title, { borderColor, color: textColor }]}>
        {name}
      </Text>
      {children}
    </View>
  );
}

/** A state of a component, with its name above it. */
export function Sample({ children, name }: PropsWithChildren<{ name: string }>) {
  const { mutedColor } = useBackground();
  return (
    <View style={styles.sample}>
      <Text style={[styles.name, { color: mutedColor }]}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 24, paddingBottom: 24 },
  name: { fontSize: 12, lineHeight: 16 },
  pane: { flexBasis: 320, flexGrow: 1, flexShrink: 1, paddingVertical: 24 },
  panes: { flexDirection: 'row', flexGrow: 1, flexWrap: 'wrap' },
  sample: { gap: 8, paddingHorizontal: 20 },
  title: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    fontSize: 19,
    fontWeight: '600',
    lineHeight: 24,
    marginHorizontal: 20,
    paddingBottom: 8,
  },
});
