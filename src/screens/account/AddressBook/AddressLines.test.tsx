import { render, screen } from '@testing-library/react-native';
import { AddressLines } from './AddressLines';

test('starts with the second line if an address has no first one', async () => {
  await render(<AddressLines address={{ id: '1', address2: 'Apt 6C', city: 'Oslo' }} showsSecondLine />);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['Apt 6C', 'Oslo']);
});
