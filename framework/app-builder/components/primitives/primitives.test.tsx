import { render, screen } from '@testing-library/react-native';
import { getStyles } from '../testing/getStyles';
import { SerializableDivider } from './SerializableDivider';
import { SerializableProgressBar } from './SerializableProgressBar';
import { SerializableScrollView } from './SerializableScrollView';

test.each<[object, `${number}%`]>([
  [{ max: 200, value: 50 }, '25%'],
  [{ max: 20, min: 10, value: 5 }, '50%'],
  [{ max: 200, value: 300 }, '150%'],
  [{ value: 5 }, '0%'],
])('a progress bar with %j is filled to %s', async (range, width) => {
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

test('a scroll view splits its style with its content', async () => {
  await render(<SerializableScrollView style={{ flexGrow: 1, marginTop: 8 }} testID="scroll" />);
  expect(screen.getByTestId('scroll').props).toMatchObject({
    contentContainerStyle: { flexGrow: 1 },
    style: { marginTop: 8 },
  });
});
