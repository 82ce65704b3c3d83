import { selectImageDensity } from './screenDensity';

afterEach(() => Reflect.deleteProperty(globalThis, 'devicePixelRatio'));

const selectAt = (ratio?: number) => {
  const arrow = { uri: '/assets/icons/arrow.7f9e.png', width: 16, height: 16 };
  if (ratio) Object.assign(globalThis, { devicePixelRatio: ratio });
  const { inner } = selectImageDensity({ arrow, installed: 7, inner: { sameArrow: arrow } });
  return inner.sameArrow;
};

test.each([
  ['a low-density screen', 1, '/assets/icons/arrow.7f9e.png'],
  ['a screen between two densities', 1.5, '/assets/icons/arrow.7f9e@2x.png'],
  ['a screen with a higher density than any file', 4, '/assets/icons/arrow.7f9e@3x.png'],
  ['an environment without a screen', undefined, '/assets/icons/arrow.7f9e.png'],
])('%s gets the file for its density, in the same size', (_name, ratio, uri) => {
  expect(selectAt(ratio)).toEqual({ uri, width: 16, height: 16 });
});
