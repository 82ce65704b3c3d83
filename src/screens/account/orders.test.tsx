import { env } from '@framework/env/env';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press } from '@tests/harness/openScreen';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test('an order in the history shows its shipment journey and opens the returns page', async () => {
  const { getRoute } = await openScreen('/account/orders', 'june');
  const orders = await screen.findAllByText('View Details');
  expect(orders).toHaveLength(10);
  await press('Show More');
  await screen.findByText('Order Number: CR557330');

  fireEvent.press(orders[1] ?? screen.root);
  await screen.findByText('Order CR572139');
  await screen.findByText('Glen Camp Shirt');
  await press('Show Shipment Journey');
  await screen.findByText('Picked up by the carrier');
  fireEvent.press(screen.getByLabelText('Close Button'));

  await press('Return Items');
  const uri = expect.stringMatching(/\?order=572139&email=june%40corla.test$/);
  await waitFor(() => expect(getRoute()).toMatchObject({ params: { uri } }));
});

test('an order of a product won in a drawing has no button to return it', async () => {
  await openScreen('/account/orders', 'sam');
  const orders = await screen.findAllByText('View Details');
  fireEvent.press(orders[5] ?? screen.root);
  await screen.findByText('STATUS: Fulfilled');
  expect(screen.queryByText('Return Items')).toBeNull();
});

test('shows a delivered order as refunded after its refund', async () => {
  await openScreen('/account/orders', 'aiko');
  const orders = await screen.findAllByText('View Details');
  fireEvent.press(orders.at(-1) ?? screen.root);
  await screen.findByText('STATUS: Refunded');
});

test('shows an error if older orders fail to load, and loads them on the next press', async () => {
  const { services } = await openScreen('/account/orders', 'june');
  await screen.findAllByText('View Details');
  await services.intercept({ service: 'vosk', match: 'query orders', status: 500, times: 1 });
  await press('Show More');
  await screen.findByText('An error has occurred. Please try again later.');
  await press('Show More');
  await screen.findByText('Order Number: CR557330');
});

test('a return shows its status and reason, and opens its tracking page', async () => {
  const { getRoute } = await openScreen('/account/order/8597144/returns', 'june');
  await screen.findByText('Pending');
  expect(screen.queryByText('Completed')).toBeNull();
  screen.getByText('Reason: Too large');
  await press('Track Return');
  await waitFor(() => expect(getRoute()).toMatchObject({ params: { title: 'Returns Status' } }));
});

test('hides the status button of a return without a status page', async () => {
  const { services } = await openScreen('/account/orders', 'june');
  await screen.findAllByText('View Details');
  const order = {
    orderNumber: 'CR1',
    returns: [{ closed: false, returnStatusUrl: null, rmaNumber: 'RMA-1' }],
  };
  await services.intercept({ service: 'vosk', match: 'query order', status: 200, body: { data: { order } } });
  openDeepLink('corla://account/order/1/returns');
  await screen.findByText(/RMA-1/);
  expect(screen.queryByText('Track Return')).toBeNull();
});

test('an order paid by gift card has a total of zero, and a store without an address is the web shop', async () => {
  const { services } = await openScreen('/account/orders', 'noor');
  await screen.findByText('Total: $0.00');
  const line = { netAmount: { amount: '30', currencyCode: 'USD' }, quantity: 3, title: 'Mug - Pine' };
  const order = {
    fulfillmentStatus: 'FULFILLED',
    lineItems: [
      { ...line, refundedQuantity: 1 },
      { ...line, quantity: 1, refundedQuantity: 1 },
    ],
    orderNumber: 'CR1',
    receiptUrl: `${env.dataSource.shopify.shop.US.baseUrl}/orders/1`,
    store: { address: null, name: 'Web' },
    totalAmount: { amount: null, currencyCode: 'USD' },
  };
  await services.intercept({ service: 'vosk', match: 'query order', status: 200, body: { data: { order } } });
  openDeepLink('corla://account/order/1');
  await screen.findByText('Return Items');
  expect(screen.queryByText('Store Address')).toBeNull();
  for (const text of ['$0.00', 'Quantity: 3', 'Refunded: 1', 'Refunded']) screen.getByText(text);
});

test('the shipment journey shows each parcel, and omits invalid dates', async () => {
  const { services } = await openScreen('/account/orders', 'noor');
  const shipments = [
    { events: null, lineItems: [{ productName: 'Mug - Pine' }] },
    { events: [{ date: 'soon', details: 'On its way' }], lineItems: [{ productName: 'Linen Dress' }] },
  ];
  await services.intercept({ service: 'tracking', status: 200, body: { shipments }, times: 1 });
  const [latest] = await screen.findAllByText('View Details');
  fireEvent.press(latest ?? screen.root);
  await press('Show Shipment Journey');
  for (const text of ['Mug - Pine', 'Linen Dress', 'On its way']) await screen.findByText(text);
  expect(screen.queryByText('Invalid Date')).toBeNull();
});

test('shows no refund for an exchange', async () => {
  await openScreen('/account/orders', 'noor');
  const orders = await screen.findAllByText('View Details');
  fireEvent.press(orders.at(-1) ?? screen.root);
  await press('View Returns');
  await screen.findByText('Reason: Too small');
  expect(screen.queryByText(/refund|processing/i)).toBeNull();
});

test.each([{ status: 500 }, { hang: true }])('shows an order even if tracking fails: %j', async (fault) => {
  const { services } = await openScreen('/account/orders', 'june');
  await services.intercept({ service: 'tracking', ...fault });
  fireEvent.press((await screen.findAllByText('View Details'))[1] ?? screen.root);
  await screen.findByText('Glen Camp Shirt');
  expect(screen.queryByText('Show Shipment Journey')).toBeNull();
});

test('shows an error with a retry if an order fails to load', async () => {
  const { services } = await openScreen('/account/orders', 'june');
  const [latest] = await screen.findAllByText('View Details');
  await services.intercept({ service: 'vosk', match: 'query order', status: 500, times: 1 });
  fireEvent.press(latest ?? screen.root);
  await press('Retry');
  await screen.findByText('STATUS: Pending');
});

test('the posts published for orders are shown below an order', async () => {
  await openScreen('/account/order/8597144', 'june');
  await screen.findByText('Put the kettle on');
  screen.getByText('New since you ordered');
});
