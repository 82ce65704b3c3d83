import { render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { Gap } from '@/components/ui/Gap';
import { Text } from '@/components/ui/Text/Text';
import { BOTTOM_SHEET_GAP } from '@/core/store/zoneInfo';
import { darkMode, lightMode } from '@/theme/palettes';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { ScreenContext, ScreenWrapper } from './ScreenWrapper';

type Props = Omit<ComponentProps<typeof ScreenWrapper>, 'children'>;

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};
const outside = { flags: {} };
const inStore = { flags: { lastZoneInfo: { customData: { store: 'soho' } } } };

const createScreen = (props: Props, state: object = outside) => (
  <Provider store={createStore(() => state)}>
    <SafeAreaProvider initialMetrics={metrics}>
      <ScreenWrapper {...props}>
        <Text>Content</Text>
      </ScreenWrapper>
    </SafeAreaProvider>
  </Provider>
);

test('a screen that does not scroll has no pull-to-refresh', async () => {
  await render(createScreen({ onRefresh: jest.fn(), scroll: false }));
  expect(screen.getByText('Content')).toBeVisible();
  expect(screen.queryByTestId('refresh-control')).toBeNull();
});

test.each([
  ['light by default, even inside a dark theme', undefined, lightMode.textPrimary],
  ['dark with a dark theme', 'dark' as const, darkMode.textPrimary],
])('a screen is %s', async (_name, theme, color) => {
  await render(<ThemeProvider themeName="dark">{createScreen({ theme })}</ThemeProvider>);
  expect(screen.getByText('Content')).toHaveStyle({ color });
});

test('a screen follows the theme of its route', async () => {
  await render(<ScreenContext value={{ theme: 'dark' }}>{createScreen({})}</ScreenContext>);
  expect(screen.getByText('Content')).toHaveStyle({ color: darkMode.textPrimary });
});

test.each<[string, Props]>([
  ['fixed', { scroll: false }],
  ['scrolling', {}],
])('%s content leaves space for the in-store sheet while the shopper is in a store', async (_name, props) => {
  await render(createScreen(props, inStore));
  expect(screen.UNSAFE_getByType(Gap).props.height).toBe(BOTTOM_SHEET_GAP);
  await screen.rerender(createScreen(props));
  expect(screen.UNSAFE_queryByType(Gap)).toBeNull();
});
