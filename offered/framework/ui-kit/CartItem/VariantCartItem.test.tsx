import { act, render, screen, userEvent } from '@testing-library/react-native';
import { sampleLineItem } from './sampleLineItem';
import { VariantCartItem } from './VariantCartItem';

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

test('a line item shows the selected options, and passes its props to the handlers', async () => {
  const onImagePress = jest.fn();
  const onMoveToWishlist = jest.fn();
  await render(
    <VariantCartItem {...sampleLineItem} onImagePress={onImagePress} onMoveToWishlist={onMoveToWishlist} />,
  );
  for (const text of ['SKU#: 40021', 'Color: Chalk', 'Size: Medium']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText('Out of Stock')).toBeNull();
  await press('Move to Wishlist');
  expect(onMoveToWishlist).toHaveBeenCalledWith(sampleLineItem);
  await userEvent.press(screen.getByRole('link', { name: 'Linen Shirt' }));
  expect(onImagePress).toHaveBeenCalledWith(sampleLineItem);
});

test.each([
  [5, 5, true],
  [5, 4, false],
  [0, 98, false],
  [undefined, 99, true],
])('with a stock of %s and %d in the bag, no more can be added: %s', async (stock, quantity, isFull) => {
  const inventory = { orderable: true, stock };
  await render(
    <VariantCartItem {...sampleLineItem} inventory={inventory} quantity={quantity} variants={[]} />,
  );
  expect(screen.getByText('Out of Stock')).toBeOnTheScreen();
  expect(screen.queryByText('Color: Chalk')).toBeNull();
  const increase = screen.getByRole('button', { name: 'Increase' });
  if (isFull) expect(increase).toBeDisabled();
  else expect(increase).toBeEnabled();
});

test('a failed change of the quantity is logged, but not shown', async () => {
  const consoleLog = jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const error = new Error('Sold out');
  const onQtyChange = jest.fn(() => Promise.reject(error));
  await render(<VariantCartItem {...sampleLineItem} onQtyChange={onQtyChange} />);
  await press('Increase');
  expect(onQtyChange).toHaveBeenCalledWith('line-1', 3);
  await act(async () => undefined);
  expect(consoleLog).toHaveBeenCalledWith(error);
  consoleLog.mockRestore();
});
