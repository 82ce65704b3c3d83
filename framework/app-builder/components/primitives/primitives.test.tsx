import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { getStyles } from '../testing/getStyles';
import { SerializableImage } from './images';
import { SerializableDivider } from './SerializableDivider';
import { SerializableProgressBar } from './SerializableProgressBar';
import { SerializableScrollView } from './SerializableScrollView';

test.each<[object, `${number}%`]>([
  [{ max: 200, value: 50 }, '25%'],
  [{ max: 20, min: 10, value: 5 }, '50%'],
  [{ max: 200, value: 300 }, '150%'],
  [{ value: 5 }, '0%'],
])('a progress bar with %j, whose value is counted from 0, is filled to %s', async (range, width) => {
  await render(<SerializableProgressBar {...range} />);
  expect(getStyles()).toEqual([expect.anything(), expect.objectContaining({ width })]);
});

test('a divider with "insetRight" has its gap on the right', async () => {
  const style = { backgroundColor: '#ddd', height: 1 };
  await render(<SerializableDivider insetWidth={16} mode="insetRight" style={style} />);
  expect(getStyles()).toMatchObject([
    { backgroundColor: '#00000000', flexDirection: 'row-reverse' },
    { width: 16 },
    { backgroundColor: '#ddd', flexGrow: 1 },
  ]);
});

test('a scroll view splits its style between itself and its content', async () => {
  await render(<SerializableScrollView style={{ flexGrow: 1, marginTop: 8 }} testID="scroll" />);
  expect(screen.getByTestId('scroll').props).toMatchObject({
    contentContainerStyle: { flexGrow: 1 },
    style: { marginTop: 8 },
  });
});

test.each([
  ['fills its box', {}, 'a.png?cut=80'],
  ['is shown in full', { style: { resizeMode: 'contain' } } as const, 'a.png?whole=80'],
])('an image that %s is requested in its size', async (_case, props, expected) => {
  registerFeedHandlers({
    resizeImage: (url, { isContained, width }) => `${url}?${isContained ? 'whole' : 'cut'}=${width}`,
  });
  await render(<SerializableImage {...props} source="a.png" testID="image" />);
  const getSource = () => screen.getByTestId('image').props.source.uri;
  expect(getSource()).toBeUndefined();
  fireEvent(screen.getByTestId('image'), 'layout', { nativeEvent: { layout: { height: 60, width: 80 } } });
  expect(getSource()).toBe(expected);
  // Other hosts don't resize images, and a phone would decode the full size.
  expect(screen.getByTestId('image').props.resizeMethod).toBe('resize');
  registerFeedHandlers({ resizeImage: (url) => url });
});
