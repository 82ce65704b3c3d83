import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Button } from './Button';

const colors = { color: '#227d74', titleColor: '#ffffff' };

test.each<[string, Partial<ComponentProps<typeof Button>>, object, object]>([
  ['filled', {}, { backgroundColor: '#227d74', minHeight: 38 }, { color: '#ffffff', fontSize: 14 }],
  [
    'outlined',
    { light: true, size: 'small' },
    { borderColor: '#227d74', minHeight: 28 },
    { color: '#227d74' },
  ],
  ['as high as its style', { size: 'large', style: { height: 60 } }, { height: 60 }, { fontSize: 18 }],
])('a button is %s', async (_name, props, buttonStyle, textStyle) => {
  await render(<Button {...colors} title="Buy" {...props} />);
  expect(screen.getByRole('button', { name: 'Buy' })).toHaveStyle(buttonStyle);
  expect(screen.getByText('Buy')).toHaveStyle(textStyle);
});

test('a loading button can still be pressed, a disabled one cannot', async () => {
  const onPress = jest.fn();
  await render(<Button loading onPress={onPress} {...colors} title="Buy" />);
  expect(screen.queryByText('Buy')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  await screen.rerender(<Button disabled loading onPress={onPress} {...colors} title="Buy" />);
  await userEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
