import { render, screen, userEvent } from '@testing-library/react-native';
import { Breadcrumbs } from './Breadcrumbs';

const onPress = jest.fn();
const items = [
  { title: 'Women', href: '/women', onPress },
  { title: 'Coats', href: '/coats' },
  { title: 'Parkas' },
];

test.each([
  ['between the titles', { items, separator: '/' }, 'Women/Coats/Parkas'],
  [
    'also after the last title with `showTrailingSeparator`',
    { items, showTrailingSeparator: true },
    'Women>Coats>Parkas>',
  ],
  ['">" instead of an empty string', { items, separator: '' }, 'Women>Coats>Parkas'],
  ['none for a single title', { items: items.slice(0, 1) }, 'Women'],
])('separators: %s', async (_name, props, text) => {
  await render(<Breadcrumbs {...props} />);
  expect(screen.root).toHaveTextContent(text);
});

test('only a title with a press handler is a link', async () => {
  await render(<Breadcrumbs items={items} />);
  await userEvent.press(screen.getByRole('link'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onPress).not.toHaveBeenCalledWith(items[0]);
});
