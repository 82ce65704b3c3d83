import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { darkMode, lightMode } from './palettes';
import { createStyles, useStyles } from './styles';
import { type ScreenTheme, ThemeProvider } from './ThemeProvider';

const factory = createStyles(({ textPrimary }) => ({ label: { color: textPrimary } }));

function Probe({ themeName }: { themeName?: ScreenTheme }) {
  const { palette, styles, theme } = useStyles(factory, themeName);
  return (
    <Text style={styles.label} testID="probe">
      {`${palette === darkMode ? 'dark' : 'light'} as ${theme}`}
    </Text>
  );
}

test.each<[string, ScreenTheme | undefined, ScreenTheme | undefined, string]>([
  ['no provider', undefined, undefined, 'light as light'],
  ['a dark provider', 'dark', undefined, 'dark as dark'],
  ['an explicit theme, which wins', 'light', 'dark', 'dark as dark'],
])('with %s, a component has the colors of the right theme', async (_name, provided, passed, expected) => {
  const probe = <Probe themeName={passed} />;
  await render(provided === undefined ? probe : <ThemeProvider themeName={provided}>{probe}</ThemeProvider>);
  const { textPrimary } = expected.startsWith('dark') ? darkMode : lightMode;
  expect(screen.getByTestId('probe')).toHaveTextContent(expected);
  expect(screen.getByTestId('probe')).toHaveStyle({ color: textPrimary });
});
