import { Pressable } from '@platform/controls/pressable';
import type { PressableProps } from '@platform/controls/pressable.types';
import { Text as PlatformText } from '@platform/media/text';
import { ScrollView, StyleSheet, type TextProps, View } from 'react-native';

/* The developer menu's components and colors, which do not change with the app's theme. */

export const palette = {
  neutralBg: '#FFFFFF',
  neutralBgStrong: '#f0f1f3',
  neutralFg: '#14161b',
  neutralFgSecondary: 'rgba(42, 46, 55, 0.75)',
  neutralBorder: '#d0d3d9',
  overlayBg: 'rgba(0,0,0,0.36)',
  overlayFg: '#FFFFFF',
  brandBg: '#14161b',
  brandBgWeakest: '#EDEDED',
  brandFg: '#EDEDED',
};

const texts = StyleSheet.create({
  title: { fontSize: 15, fontWeight: 'bold' },
  titleSm: { fontWeight: '500' },
  overlay: { fontSize: 11, color: palette.overlayFg, textTransform: 'uppercase' },
  code: { fontSize: 12, fontFamily: 'monospace' },
  // In buttons.
  primary: { fontSize: 12, fontWeight: 'bold', color: palette.brandFg },
  primaryDisabled: { fontSize: 12, fontWeight: 'bold', color: palette.neutralFgSecondary },
  secondary: { fontSize: 12, fontWeight: 'bold' },
});

export const Text = ({ type, style, ...props }: TextProps & { type?: keyof typeof texts }) => (
  <PlatformText {...props} style={[styles.text, type && texts[type], style]} />
);

type ButtonProps = PressableProps & {
  label: string;
  type?: 'primary' | 'primaryDisabled' | 'secondary';
  size?: 'large' | 'small';
};

export const Button = ({ label, style, type = 'primary', size = 'large', ...props }: ButtonProps) => (
  <Pressable accessibilityRole="button" {...props} style={[styles.button, styles[type], styles[size], style]}>
    <Text type={type}>{label}</Text>
  </Pressable>
);

/** Shows a text as code. Long lines scroll instead of wrapping. */
export const CodeBlock = ({ children }: { children: string }) => (
  <ScrollView style={styles.code}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.codeContent}>
      <Text type="code" selectable>
        {children}
      </Text>
    </ScrollView>
  </ScrollView>
);

type Action = { label: string; onPress: () => void };

type ValueViewProps = { title?: string; content: unknown; actions: Action[] };

/** A value as text, with its actions below. */
export const ValueView = ({ title, content, actions }: ValueViewProps) => (
  <View style={styles.view}>
    {title && <Text type="titleSm">{title}</Text>}
    <CodeBlock>{typeof content === 'string' ? content : JSON.stringify(content, null, 2)}</CodeBlock>
    <View style={styles.actions}>
      {actions.map(({ label, onPress }) => (
        <Button key={label} label={label} onPress={onPress} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  text: { color: palette.neutralFg },
  button: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 100 },
  primary: { backgroundColor: palette.brandBg, borderColor: palette.brandBg },
  primaryDisabled: { backgroundColor: palette.brandBgWeakest, borderColor: palette.brandBgWeakest },
  secondary: { backgroundColor: palette.neutralBg, borderColor: palette.neutralBorder },
  large: { paddingVertical: 12, paddingHorizontal: 20 },
  small: { paddingVertical: 6, paddingHorizontal: 14 },
  code: {
    flex: 1,
    backgroundColor: palette.neutralBgStrong,
    borderWidth: 1,
    borderColor: palette.neutralBorder,
    borderRadius: 6,
  },
  codeContent: { padding: 12 },
  view: { flex: 1, gap: 12, padding: 16 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
