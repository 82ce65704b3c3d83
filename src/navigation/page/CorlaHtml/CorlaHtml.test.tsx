import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

test("a link without a host in a product's description opens the web site's page in the app", async () => {
  const { getRoute } = await openScreen('/shop/PDP/wadden-runner-pine');
  fireEvent.press(await screen.findByText('how to care for it'));
  await waitFor(() =>
    expect(getRoute()?.params).toMatchObject({
      uri: expect.stringMatching(/^https?:\/\/[^/]+\/pages\/faq$/),
    }),
  );
});
