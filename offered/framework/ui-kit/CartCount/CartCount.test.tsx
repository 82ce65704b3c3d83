import { render, screen } from '@testing-library/react-native';
import { CartCount } from './CartCount';

const hidden = { includeHiddenElements: true };

test('the bag shows the number of products in it, and no number when it is empty', async () => {
  await render(<CartCount count={1200} textPosition="bottomRight" />);
  expect(screen.getAllByLabelText('1,200 Items In Your Cart')).toHaveLength(2);
  expect(screen.getByText('1200', hidden)).toHaveStyle({ bottom: 0, right: 0 });
  await screen.rerender(<CartCount count={0} />);
  expect(screen.getAllByLabelText('0 Items In Your Cart')).toHaveLength(2);
  expect(screen.queryByText('0', hidden)).toBeNull();
});
