import { PageAppContext } from '@framework/web-page/PageApp';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { Provider } from 'react-redux';
import { store } from '@/state/store';
import { CorlaHtml } from './CorlaHtml';

test("a link without a host in a product's description opens the web site's page in the app", async () => {
  const { getRoute } = await openScreen('/shop/PDP/wadden-runner-pine');
  fireEvent.press(await screen.findByText('how to care for it'));
  await waitFor(() =>
    expect(getRoute()?.params).toMatchObject({
      uri: expect.stringMatching(/^https?:\/\/[^/]+\/pages\/faq$/),
    }),
  );
});

test('a link to another product in a description opens no web shop', async () => {
  const follow = jest.fn();
  const findLink = (address: string) => `corla:${address}`;
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <PageAppContext value={{ allowsFile: async () => false, findLink, follow }}>
          <CorlaHtml bodyStyle={{}} htmlString='<a href="https://corla.test/products/tee">Tee</a>' />
        </PageAppContext>
      </NavigationContainer>
    </Provider>,
  );
  fireEvent.press(screen.getByText('Tee'));
  expect(follow.mock.calls).toEqual([['corla:https://corla.test/products/tee']]);
});
