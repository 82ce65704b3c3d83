import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { renderDomainHook } from '@framework/app-builder/integrations/testing/renderDomainHook';
import { renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { reconnect, waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import { act, renderHook, screen } from '@testing-library/react-native';
import { AccountZone } from '../accountZones';
import { useDataSource } from './useDataSource';
import { useFetched } from './useFetched';

test('a zone fetches from its selected source, if the page has that source', async () => {
  const shop = { fetchProduct() {} };
  const { current } = await renderDomainHook('legacy', { shop }, () =>
    ['shop', undefined, 'other', 'constructor'].map((selectedSource) => useDataSource({ selectedSource })),
  );
  expect(current()).toEqual([shop, undefined, undefined, undefined]);
});

test('the account that could not be loaded is fetched once the device is online', async () => {
  const fetch = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({});
  const page = (
    <AccountZone>
      <SerializableText slot="failure" text="not there" />
      <SerializableText slot="success" text="there" />
    </AccountZone>
  );
  await renderPage('account', { shop: { fetch } }, page);
  expect(screen.getByText('not there')).toBeOnTheScreen();
  await reconnect();
  expect(screen.getByText('there')).toBeOnTheScreen();
  await reconnect();
  expect(fetch).toHaveBeenCalledTimes(2);
});

test('waits for a slow response after a reconnect, instead of sending another request', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  jest.spyOn(console, 'error').mockImplementation();
  const request = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 3000, 'there')));
  const { result } = await renderHook(() => useFetched(request));
  await waitForResponses();
  expect(result.current.status).toBe('failure');
  await reconnect();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current).toEqual({ status: 'success', data: 'there' });
  expect(request).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
