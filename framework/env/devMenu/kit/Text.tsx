import { Text as PlatformText } from '@platform/media/text';
import { StyleSheet, type TextProps } from 'react-native';
import { font, palette } from './theme';

export const textPresetStyles = StyleSheet.create({
  title: { fontSize: 15, fontWeight: 'bold' },
  titleSm: { fontWeight: '500' },
  body: {},
  bodySm: { fontSize: 12 },
  buttonPrimary: { fontSize: 12, fontWeight: 'bold', color: palette.brandFg },
  buttonPrimaryDisabled: { fontSize: 12, fontWeight: 'bold', color: palette.neutralFgSecondary },
  buttonSecondary: { fontSize: 12, fontWeight: 'bold' },
  overlay: { fontSize: 11, color: palette.overlayFg, textTransform: 'uppercase' },
  code: { fontSize: 12, fontFamily: font.monospace },
  codeSm: { fontSize: 11, fontFamily: font.monospace },
});

type Props = TextProps & { type?: keyof typeof textPresetStyles };

export const Text = ({ type = 'body', style, ...props }: Props) => (
  <PlatformText {...props} style={[styles.base, textPresetStyles[type], style]} />
);

const styles = StyleSheet.create({ base: { color: palette.neutralFg } });
