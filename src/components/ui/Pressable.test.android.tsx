import { render, screen } from '@testing-library/react-native';
import { Pressable } from './Pressable';

const getAnnouncedDetails = () => screen.getByRole('button').props.accessibilityValue.text;

test('removed details are no longer announced', async () => {
  const createUi = (count?: string) => (
    <Pressable accessibilityLabel="Filter" accessibilityRole="button" details={[count]} />
  );
  await render(createUi('2'));
  expect(getAnnouncedDetails()).toBe('2');
  await screen.rerender(createUi());
  expect(getAnnouncedDetails()).toBe('');
});

test('a phone does not repeat the label among the details', async () => {
  await render(
    <Pressable accessibilityLabel="My QR Code" accessibilityRole="button" details={['My QR Code', 'New']} />,
  );
  expect(getAnnouncedDetails()).toBe('New');
});

test.each([
  ['dims', 0.7, 0.7],
  ['keeps its own opacity if `activeOpacity` is 1', 1, 0.5],
])('a pressed area %s', async (_case, activeOpacity, opacity) => {
  await render(
    <Pressable activeOpacity={activeOpacity} style={{ opacity: 0.5 }} testID="area" testOnly_pressed />,
  );
  expect(screen.getByTestId('area')).toHaveStyle({ opacity });
});
