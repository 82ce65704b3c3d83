import { recordedCalls } from '@platform/vendors/recordedCalls';
import { addressToString, launchMap } from './addresses';

const store = { lineOne: '12 Main St', lineTwo: 'Floor 2', city: 'Boston', stateCode: 'MA', zip: '02116' };

test.each([
  ['complete', { ...store, phone: '555 0100' }, '12 Main St\nBoston, MA 02116\n555 0100'],
  ['without a zip', { ...store, zip: null, phone: '555 0100' }, '12 Main St\nBoston, MA\n555 0100'],
  ['without a state', { ...store, stateCode: '' }, '12 Main St\nBoston, 02116'],
  ['only a street', { lineOne: '12 Main St' }, '12 Main St'],
  ['without a street', { ...store, lineOne: undefined }, 'Boston, MA 02116'],
  ['missing', undefined, ''],
])('a store address that is %s', (_name, address, expected) => {
  expect(addressToString(address)).toBe(expected);
});

test('the map opens at the store, with any characters in its address', async () => {
  const open = jest.fn();
  Object.assign(globalThis, { window: { open } });
  await launchMap(42.35, -71.08, store);
  await launchMap(42.35, -71.08, { lineOne: '12 Main St #200', lineTwo: '(rear) 100% & Co.' });
  await launchMap(42.35, -71.08);
  expect(recordedCalls.slice(-3).map(({ args }) => args[0])).toEqual([
    'geo:0,0?q=42.35,-71.08(12 Main St Floor 2)',
    'geo:0,0?q=42.35,-71.08(12 Main St %23200 %28rear%29 100%25 %26 Co.)',
    'geo:0,0?q=42.35,-71.08',
  ]);
});

test('a failure to open the map is only logged', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const failure = new Error('No map application.');
  const open = () => {
    throw failure;
  };
  Object.assign(globalThis, { window: { open } });
  await launchMap(42.35, -71.08);
  expect(consoleError).toHaveBeenCalledWith('Error while opening store directions', failure);
  consoleError.mockRestore();
});
