import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CategoryLine } from './CategoryLine';

const image = sampleImage('#111');
const accessorySrc = sampleImage('#222');

/** The line's images and labels, from left to right. */
const listContent = () =>
  screen
    .getByRole('link')
    .findAll(({ type }) => ['Image', 'Text'].includes(String(type)))
    .map(({ props }) => props.source?.uri ?? props.children);

test('a category is a link that shows its image, title, and accessories in this order', async () => {
  const props = { accessorySrc, image, onPress: jest.fn(), renderAccessory: () => <Text>12</Text> };
  await render(<CategoryLine title="Coats" {...props} />);
  expect(listContent()).toEqual([image.uri, 'Coats', accessorySrc.uri, '12']);
  await userEvent.press(screen.getByRole('link', { name: 'Coats' }));
  expect(props.onPress).toHaveBeenCalledWith({ title: 'Coats', ...props });

  await screen.rerender(<CategoryLine title="Coats" {...props} showAccessory={false} showImage={false} />);
  expect(listContent()).toEqual(['Coats', '12']);
});
