import '@tests/phone/renderer';
import { readAfter } from '@tests/phone/reading';
import { drawOnPhone, layOut } from '@tests/phone/renderer';
import { createRef } from 'react';
import { AccessibilityInfo, findNodeHandle, Text, View } from 'react-native';
import { takeFocus } from '../controls/takeFocus';
import { ReadAt, ReadingPlace } from './readingPlace';

/** A view that is drawn by a script reaches the system with its next frame. */
const nextFrame = () => new Promise(requestAnimationFrame);

test('a screen reader reaches a bar at its `ReadingPlace`, before the content that is drawn above the bar', async () => {
  const place = createRef<View>();
  drawOnPhone(
    <>
      <ReadingPlace ref={place} />
      <Text>More</Text>
      <ReadAt place={place}>
        <Text>Pay</Text>
      </ReadAt>
    </>,
  );
  layOut();
  expect(readAfter.size).toBe(0);
  await nextFrame();
  expect([...readAfter.values()]).toEqual([findNodeHandle(place.current)]);
  expect(readAfter.has(Number(findNodeHandle(place.current)))).toBe(false);
});

test('a screen reader is led to a control that the system has by then', async () => {
  const control = createRef<View>();
  const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation();
  drawOnPhone(
    <View
      ref={(view) => {
        control.current = view;
        takeFocus(view);
      }}
    />,
  );
  expect(lead).not.toHaveBeenCalled();
  await nextFrame();
  expect(lead.mock.calls).toEqual([[control.current, 'focus']]);
});
