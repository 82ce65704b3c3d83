import type { PropsWithChildren } from 'react';
import { ScrollView, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';

/**
 * Shows a component in the light and the dark theme: stacked on a phone, side by side on a wider screen. `npm run look
 * -- src/components/previews/FormPicker.preview.tsx picker.png --width 800`
 */
export function PreviewPage({ children }: PropsWithChildren) {
  return (
    <ScrollView contentContainerStyle={PANES}>
      {(['light', 'dark'] as const).map((theme) => (
        <ThemeProvider key={theme} themeName={theme}>
          <Pane>{children}</Pane>
        </ThemeProvider>
      ))}
    </ScrollView>
  );
}

function Pane({ children }: PropsWithChildren) {
  const { styles } = useStyles(stylesFactory);
  return <View style={styles.pane}>{children}</View>;
}

/** One state of the component, with its name. */
export function Sample({ children, name }: PropsWithChildren<{ name: string }>) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <View style={styles.sample}>
      <Text color={palette.textSecondary} type="proxima-regular-2xs">
        {name}
      </Text>
      {children}
    </View>
  );
}

const PANES = { flexDirection: 'row', flexGrow: 1, flexWrap: 'wrap' } as const;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  pane: {
    backgroundColor: systemBackgroundPrimary,
    flexBasis: 320,
    flexGrow: 1,
    gap: 24,
    paddingVertical: 24,
  },
  sample: { gap: 8, paddingHorizontal: 20 },
}));
