/*
 * Renders a web view inside a pressable card and checks that a press on the web view never reaches
 * the card's handler, while a press on the card itself does.
 */
import '@tests/phone/renderer';
import { Pressable } from '@platform/controls/pressable';
import { pressInOneBatch, renderOnPhone } from '@tests/phone/renderer';
import { WebView } from './webView';

test('a press on a web page does not press the enclosing card', () => {
  const openStory = jest.fn();
  renderOnPhone(
    <Pressable accessibilityLabel="Card" onPress={openStory}>
      <WebView url="https://shop.test/cart" showsLoading={false} />
    </Pressable>,
  );
  pressInOneBatch('RNCWebView');
  expect(openStory).not.toHaveBeenCalled();
  pressInOneBatch('Card');
  expect(openStory).toHaveBeenCalledTimes(1);
});
