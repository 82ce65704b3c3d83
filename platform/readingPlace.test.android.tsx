import '@tests/phone/renderer';
import { readAfter } from '@tests/phone/reading';
import { drawOnPhone, layOut } from '@tests/phone/renderer';
import { createRef } from 'react';
import { findNodeHandle, Text, type View } from 'react-native';
import { ReadAt, ReadingPlace } from './readingPlace';

test('a screen reader reaches a bar at its `ReadingPlace`, before the content that is drawn above the bar', () => {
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
  expect([...readAfter.values()]).toEqual([findNodeHandle(place.current)]);
  expect(readAfter.has(Number(findNodeHandle(place.current)))).toBe(false);
});
