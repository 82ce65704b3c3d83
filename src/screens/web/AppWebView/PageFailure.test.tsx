import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { refetchStaleData } from '@/core/query/resume';
import { PageFailure } from './PageFailure';

test('reloads a web page on "Retry", and when the connection returns', async () => {
  const retry = jest.fn();
  await render(<PageFailure retry={retry} />);
  fireEvent.press(screen.getByText('Retry'));
  expect(retry).toHaveBeenCalledTimes(1);
  await act(async () => {
    refetchStaleData();
    await new Promise((resolve) => setTimeout(resolve));
  });
  expect(retry).toHaveBeenCalledTimes(2);
});
