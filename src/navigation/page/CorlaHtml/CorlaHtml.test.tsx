import { WebPageActionsContext } from '@framework/web-page/WebPageActions';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { Provider } from 'react-redux';
import { store } from '@/state/store';
import { CorlaHtml } from './CorlaHtml';

test("a relative link in a product's description opens the web site's page in the app", async () => {
  const { getRoute } = await openScreen('/shop/PDP/wadden-runner-pine');
  fireEvent.press(await screen.findByText('how to care for it'));
  await waitFor(() =>
    expect(getRoute()?.params).toMatchObject({
      uri: expect.stringMatching(/^https?:\/\/[^/]+\/pages\/faq$/),
    }),
  );
});

test.each([
  ['a product opens in the app', 'https://corla.test/products/tee', 'corla://products/tee'],
  [
    'a checkout opens as a web page',
    'https://corla.test/cart/c/1',
    'corla://external?uri=https%3A%2F%2Fcorla.test%2Fcart%2Fc%2F1&title=',
  ],
])('a link in a description to %s', async (_case, href, link) => {
  const openAppLink = jest.fn();
  const findAppLink = (url: string) =>
    url.includes('/products/') ? url.replace('https://corla.test/', 'corla://') : undefined;
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <WebPageActionsContext value={{ confirmDownload: async () => false, findAppLink, openAppLink }}>
          <CorlaHtml bodyStyle={{}} htmlString={`<a href="${href}">Look</a>`} />
        </WebPageActionsContext>
      </NavigationContainer>
    </Provider>,
  );
  fireEvent.press(screen.getByText('Look'));
  expect(openAppLink.mock.calls).toEqual([[link]]);
});
