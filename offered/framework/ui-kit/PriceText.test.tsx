import { I18nHelper } from '@framework/i18n/I18nHelper';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import { render, screen } from '@testing-library/react-native';
import Big from 'big.js';
import { type PriceProps, PriceText } from './PriceText';

const i18n = new I18nHelper();
const money = (value: number, currencyCode = 'USD') => ({ value: new Big(value), currencyCode });
const format = (amount: CurrencyValue) => i18n.currency(amount);
const salePriceStyle = { color: 'red' };

test.each<[string, PriceProps, string]>([
  ['a price', { price: money(80) }, '$80.00'],
  ['a price of zero', { price: money(0), originalPrice: money(0) }, '$0.00'],
  ['a reduced price', { price: money(80), originalPrice: money(100) }, '$80.00 $100.00'],
  [
    'the original price first',
    { price: money(80), originalPrice: money(100), originalPriceFirst: true },
    '$100.00 $80.00',
  ],
  [
    'an original price that is not higher',
    { price: money(80), originalPrice: money(80), originalPriceFirst: true },
    '$80.00',
  ],
])('renders %s', async (_name, props, text) => {
  await render(<PriceText {...props} format={format} salePriceStyle={salePriceStyle} />);
  expect(screen.root).toHaveTextContent(text);
  const isReduced = text.includes(' ');
  const [price] = screen.getAllByText(new RegExp(`^\\$${props.price?.value.toFixed(2)}$`));
  if (isReduced) expect(price).toHaveStyle(salePriceStyle);
  else expect(price).not.toHaveStyle(salePriceStyle);
});

test.each<[string, PriceProps, string]>([
  ['renders nothing if the price has no currency', { price: money(80, ''), originalPrice: money(100) }, ''],
  [
    'omits an original price without a currency',
    { price: money(80), originalPrice: money(100, '') },
    '$80.00',
  ],
])('%s, and logs an error', async (_name, props, text) => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await render(<PriceText {...props} format={format} />);
  expect(consoleError).toHaveBeenCalledWith(new Error('You must provide a currency'));
  if (text) expect(screen.root).toHaveTextContent(text);
  else expect(screen.toJSON()).toBeNull();
  consoleError.mockRestore();
});
