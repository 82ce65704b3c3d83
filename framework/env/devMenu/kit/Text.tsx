import { Text as PlatformText } from '@platform/media/text';
import { StyleSheet, type TextProps } from 'react-native';
import { palette } from './theme';

type Props = TextProps & { type?: keyof typeof presets };

export const Text = ({ type = 'body', style, ...props }: Props) => (
  <PlatformText {...props} style={[styles.base, presets[type], style]} />
);

const styles = StyleSheet.create({ base: { color: palette.neutralFg } });

const presets = StyleSheet.create({
  title: { fontSize: 15, fontWeight: 'bold' },
  titleSm: { fontWeight: '500' },
  body: {},
  buttonPrimary: { fontSize: 12, fontWeight: 'bold', color: palette.brandFg },
  buttonPrimaryDisabled: { fontSize: 12, fontWeight: 'bold', color: palette.neutralFgSecondary },
  buttonSecondary: { fontSize: 12, fontWeight: 'bold' },
  overlay: { fontSize: 11, color: palette.overlayFg, textTransform: 'uppercase' },
  code: { fontSize: 12, fontFamily: 'monospace' },
});
