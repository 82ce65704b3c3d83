import '@tests/phone/renderer';
import { Pressable } from '@platform/controls/pressable';
import { pressTogether, renderOnPhone } from '@tests/phone/renderer';
import { WebView } from './webView';

test('a press on a web page does not press the enclosing card', () => {
  const openStory = jest.fn();
  renderOnPhone(
    <Pressable accessibilityLabel="Card" onPress={openStory}>
      <WebView url="https://shop.test/cart" showsLoading={false} />
    </Pressable>,
  );
  pressTogether('RNCWebView');
  expect(openStory).not.toHaveBeenCalled();
  pressTogether('Card');
  expect(openStory).toHaveBeenCalledTimes(1);
});
