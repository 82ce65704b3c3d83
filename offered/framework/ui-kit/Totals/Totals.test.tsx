import { render, screen } from '@testing-library/react-native';
import Big from 'big.js';
import { Text } from 'react-native';
import { Totals } from './Totals';

const money = (value: number, currencyCode = 'USD') => ({ currencyCode, value: new Big(value) });

test('each line shows text, amounts and elements on either side', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  await render(
    <Totals
      totals={[
        { keyName: 'Discount ', value: money(-5) },
        { keyName: 'Discount ', value: money(-7.5) },
        { keyName: money(80), value: ' in all' },
        { keyName: 'Taxes ', value: <Text>Later</Text> },
      ]}
    />,
  );
  expect(screen.root).toHaveTextContent('Discount -$5.00Discount -$7.50$80.00 in allTaxes Later');
  // Two lines with the same name have different keys.
  expect(consoleError).not.toHaveBeenCalled();

  await screen.rerender(<Totals totals={[{ keyName: 'Total', value: money(80, '') }]} />);
  expect(screen.root).toHaveTextContent('Total');
  expect(consoleError).toHaveBeenCalledWith(new Error('You must provide a currency'));
  consoleError.mockRestore();
});
