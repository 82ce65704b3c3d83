import '@tests/phone/renderer';
import { Pressable } from '@platform/controls/pressable';
import { handOver, renderOnPhone } from '@tests/phone/renderer';
import { WebView } from './webView';

test('a finger on a web page does not press the card around it', () => {
  const openStory = jest.fn();
  renderOnPhone(
    <Pressable accessibilityLabel="Card" onPress={openStory}>
      <WebView url="https://shop.test/cart" showsLoading={false} />
    </Pressable>,
  );
  handOver('RNCWebView');
  expect(openStory).not.toHaveBeenCalled();
  handOver('Card');
  expect(openStory).toHaveBeenCalledTimes(1);
});
