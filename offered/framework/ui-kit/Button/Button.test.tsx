import { render, screen, userEvent } from '@testing-library/react-native';
import { Button, type ButtonProps } from './Button';

const palette = { primary: '#227d74', onPrimary: '#ffffff', accent: '#dab10e', onAccent: '#000000' };

test.each<[string, ButtonProps, object, object]>([
  [
    'filled',
    {},
    { backgroundColor: '#227d74', borderWidth: 0, minHeight: 38 },
    { color: '#ffffff', fontSize: 14 },
  ],
  ['filled in another role', { color: 'accent' }, { backgroundColor: '#dab10e' }, { color: '#000000' }],
  [
    'outlined, even with `link`',
    { light: true, link: true, size: 'small' },
    { backgroundColor: 'transparent', borderColor: '#227d74', minHeight: 28 },
    { color: '#227d74', fontSize: 12 },
  ],
  ['text only', { link: true }, { backgroundColor: 'transparent', borderWidth: 0 }, { color: '#227d74' }],
  ['as high as its style', { size: 'large', style: { height: 60 } }, { height: 60 }, { fontSize: 18 }],
])('a button is %s', async (_name, props, buttonStyle, textStyle) => {
  await render(<Button palette={palette} title="Buy" {...props} />);
  expect(screen.getByRole('button', { name: 'Buy' })).toHaveStyle(buttonStyle);
  expect(screen.getByText('Buy')).toHaveStyle(textStyle);
});

test('a button keeps its first palette, and its accessible name while it shows another title', async () => {
  const titles = ['Adding…', null];
  const createUi = (selectedTitleState?: number, colors = palette) => (
    <Button
      dynamicTitleStates={titles}
      palette={colors}
      selectedTitleState={selectedTitleState}
      title="Buy"
    />
  );
  await render(createUi(0));
  expect(screen.getByRole('button', { name: 'Buy' })).toHaveTextContent('Adding…');
  for (const selected of [1, 2, undefined]) {
    await screen.rerender(createUi(selected, { ...palette, primary: 'red' }));
    expect(screen.getByRole('button')).toHaveTextContent('Buy');
    expect(screen.getByRole('button')).toHaveStyle({ backgroundColor: palette.primary });
  }
});

test('a loading button can still be pressed, a disabled one cannot', async () => {
  const onPress = jest.fn();
  await render(<Button loading onPress={onPress} title="Buy" />);
  expect(screen.queryByText('Buy')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  await screen.rerender(<Button disabled loading onPress={onPress} title="Buy" />);
  await userEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
