import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { render, screen, userEvent } from '@testing-library/react-native';
import { CategoryBox, type CategoryBoxProps } from './CategoryBox';

const image = sampleImage();

test.each<[string, CategoryBoxProps, boolean]>([
  ['its image', { image }, true],
  ['only its title', { image, showImage: false }, false],
])('a category shows %s, and passes its props to the press handler', async (_name, imageProps, hasImage) => {
  const props = { ...imageProps, onPress: jest.fn(), title: 'Coats' };
  await render(<CategoryBox {...props} />);
  const box = screen.getByRole('imagebutton', { name: 'Coats' });
  expect(JSON.stringify(screen.toJSON()).includes(image.uri)).toBe(hasImage);
  await userEvent.press(box);
  expect(props.onPress).toHaveBeenCalledWith(props);
});
