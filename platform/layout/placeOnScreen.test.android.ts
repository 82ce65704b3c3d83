import { StatusBar } from 'react-native';
import { findPlaceOnScreen } from './placeOnScreen';

test('a position is measured from the top of the screen, and not from below the status bar', () => {
  const bar = jest.replaceProperty(StatusBar, 'currentHeight', 24);
  const onPlace = jest.fn();
  findPlaceOnScreen({ measureInWindow: (measured) => measured(5, 100, 300, 200) }, onPlace);
  expect(onPlace.mock.calls).toEqual([[{ height: 200, width: 300, x: 5, y: 124 }]]);
  bar.restore();
});
