import { type GalleryLayoutProps, layOutGallery, WINDOW } from './layout';
import { createZoomMotion } from './zoomMotion';

const { height, width } = WINDOW;
const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
beforeEach(() => consoleError.mockClear());

test.each<[GalleryLayoutProps, number, number]>([
  [{}, 1, width - 1],
  [{ gapSize: 0 }, 1, width - 1],
  [{ gapSize: 10, peekSize: 20 }, 10, width - 30],
  [{ centerMode: true, gapSize: 10, peekSize: 20 }, 10, width - 60],
])('with %j, the gap is %i and the image size %i', (props, gap, imageSize) => {
  expect(layOutGallery(props)).toMatchObject({ gap, imageSize });
  expect(consoleError).not.toHaveBeenCalled();
});

test('a fractional gap is used, but an error is logged', () => {
  expect(layOutGallery({ gapSize: 2.5 }).gap).toBe(2.5);
  expect(consoleError.mock.calls).toEqual([['ZoomCarousel: gapSize must be an integer but got 2.5']]);
});

test('the zoom begins exactly over the image in the carousel', () => {
  const { imageSize, zoomStride } = layOutGallery({ gapSize: 10, peekSize: 20 });
  const { startFrom, strip } = createZoomMotion(zoomStride);
  startFrom({ height: imageSize, width: imageSize, x: 12, y: 345 }, 2);
  const [{ translateX }, { translateY }, { scale }] = JSON.parse(JSON.stringify(strip.transform));
  expect({
    left: translateX + 2 * zoomStride * scale,
    // The strip is scaled around the vertical center of the screen.
    top: translateY + (height - width * scale) / 2,
    width: width * scale,
  }).toEqual({ left: expect.closeTo(12), top: expect.closeTo(345), width: expect.closeTo(imageSize) });
});
