import { render, screen } from '@testing-library/react-native';
import { Pressable } from './Pressable';

const getAnnounced = () => screen.getByRole('button').props.accessibilityValue.text;

test('a phone is notified when there are no details any more', async () => {
  const createUi = (count?: string) => (
    <Pressable accessibilityLabel="Filter" accessibilityRole="button" details={[count]} />
  );
  await render(createUi('2'));
  expect(getAnnounced()).toBe('2');
  await screen.rerender(createUi());
  expect(getAnnounced()).toBe('');
});

test('a phone does not repeat the label among the details', async () => {
  await render(
    <Pressable accessibilityLabel="My QR Code" accessibilityRole="button" details={['My QR Code', 'New']} />,
  );
  expect(getAnnounced()).toBe('New');
});

test.each([
  ['dims', 0.7, 0.7],
  ['keeps its own look if its press should not show', 1, 0.5],
])('a pressed area %s', async (_case, activeOpacity, opacity) => {
  await render(
    <Pressable activeOpacity={activeOpacity} style={{ opacity: 0.5 }} testID="area" testOnly_pressed />,
  );
  expect(screen.getByTestId('area')).toHaveStyle({ opacity });
});
