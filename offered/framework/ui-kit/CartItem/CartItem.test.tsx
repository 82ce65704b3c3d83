import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CartItem, type CartItemProps } from './CartItem';
import { CartItemDetails } from './CartItemDetails';
import { sampleLineItem } from './sampleLineItem';

const renderItem = (change: Partial<CartItemProps> = {}) =>
  render(<CartItem {...sampleLineItem} {...change} />);
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

test('passes all props to the handlers, and does not change the quantity itself', async () => {
  const calls = { onImagePress: jest.fn(), removeItem: jest.fn(), updateQty: jest.fn() };
  await renderItem(calls);
  const props = { ...sampleLineItem, ...calls, imageHeight: 100, imageWidth: 100 };
  expect(screen.getByRole('button', { name: 'Increase' })).toBeDisabled();
  await press('Decrease');
  expect(calls.updateQty).toHaveBeenCalledWith(props, 1);
  await press('Remove');
  expect(calls.removeItem).toHaveBeenCalledWith(props);
  await userEvent.press(screen.getByRole('link', { name: 'Linen Shirt' }));
  expect(calls.onImagePress).toHaveBeenCalledWith(props);
});

test('the caller can replace every element, but hide only the remove button', async () => {
  const updateQty = jest.fn();
  const renderStepper = jest.fn(() => <Text>Two</Text>);
  await renderItem({ renderDetails: () => null, renderRemoveButton: () => null, renderStepper, updateQty });
  expect(screen.getByText('#40021')).toBeOnTheScreen();
  expect(screen.getByText('Two')).toBeOnTheScreen();
  expect(screen.queryByText('Remove')).toBeNull();
  expect(renderStepper).toHaveBeenCalledWith(expect.objectContaining(sampleLineItem), updateQty, undefined);
});

test('an amount without a currency is omitted from the details, and an error is logged', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { price, totalPrice } = sampleLineItem;
  await render(<CartItemDetails itemText="Gift" price={price} productId="7" totalPrice={totalPrice} />);
  expect(screen.root).toHaveTextContent('Gift#7Unit Price:$79.00Total Price:$158.00');
  await screen.rerender(<CartItemDetails price={price && { ...price, currencyCode: '' }} productId="7" />);
  expect(screen.root).toHaveTextContent('#7');
  expect(consoleError).toHaveBeenCalledTimes(1);
  consoleError.mockRestore();
});
