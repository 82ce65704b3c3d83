import '@tests/phone/renderer';
import { Pressable } from '@platform/controls/pressable';
import { pressInOneBatch, renderOnPhone } from '@tests/phone/renderer';
import { createRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';
import { useReturnFocus } from './returnFocus';

const bags = createRef<View>();

function List({ isCovered = false }) {
  useReturnFocus(isCovered);
  return (
    <>
      <Pressable accessibilityLabel="Boots" onPress={() => {}} />
      <Pressable accessibilityLabel="Bags" onPress={() => {}} ref={bags} />
    </>
  );
}

test('moves the screen reader’s focus back to the tile that opened another screen', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const sendEvent = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation();
  renderOnPhone(<List />);
  pressInOneBatch('Boots', 'Bags');
  renderOnPhone(<List isCovered />);
  renderOnPhone(<List />);
  await new Promise(requestAnimationFrame);
  await new Promise(setImmediate);
  expect(sendEvent.mock.calls).toEqual([[bags.current, 'focus']]);
});
