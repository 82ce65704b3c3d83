import { setConnected } from '@tests/phone/connection';
import { watchReturns } from '@/core/query/returns';

test('what has failed in a tunnel is read again at its end', () => {
  const readAgain = jest.fn();
  watchReturns(readAgain);
  setConnected(false);
  expect(readAgain).not.toHaveBeenCalled();
  setConnected(true);
  expect(readAgain).toHaveBeenCalledTimes(1);
});
