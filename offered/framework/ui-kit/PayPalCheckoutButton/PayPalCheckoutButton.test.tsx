import { render, screen, userEvent } from '@testing-library/react-native';
import { PayPalCheckoutButton } from './PayPalCheckoutButton';

test('an empty title and tag line are replaced by the defaults, and the caller can change the style', async () => {
  const onPress = jest.fn();
  await render(<PayPalCheckoutButton onPress={onPress} tagLine="" title="" />);
  expect(screen.root).toHaveTextContent('CheckoutThe safer, easier way to pay');
  const button = screen.getByRole('button', { name: 'Checkout' });
  expect(button).toHaveStyle({ backgroundColor: '#ffc439', borderRadius: 3 });
  await userEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);

  await screen.rerender(
    <PayPalCheckoutButton shape="pill" style={{ height: 50 }} theme="black" title="Pay" />,
  );
  expect(screen.getByRole('button', { name: 'Pay' })).toHaveStyle({
    backgroundColor: '#2C2E2F',
    borderRadius: 23,
    height: 50,
  });
});
