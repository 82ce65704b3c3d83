import { StatusBar } from 'react-native';
import { measureOnScreen } from './measureOnScreen';

test('a position on the screen includes the status bar', () => {
  const bar = jest.replaceProperty(StatusBar, 'currentHeight', 24);
  const onMeasure = jest.fn();
  measureOnScreen({ measureInWindow: (measured) => measured(5, 100, 300, 200) }, onMeasure);
  expect(onMeasure.mock.calls).toEqual([[{ height: 200, width: 300, x: 5, y: 124 }]]);
  bar.restore();
});
