import { productImages } from '@services/seed/images';
import { allProducts, getAppearances } from '@services/seed/products';
import { connectServices } from '@services/testing/connectServices';
import sharp from 'sharp';
import { toSvg } from './imageHost';
import { drawProduct } from './productViews';

const services = connectServices();

async function readMetadata(path: string) {
  const response = await services.fetch(services.getUrl('cdn') + path);
  if (!response.ok) return response.status;
  const { format, width, height } = await sharp(Buffer.from(await response.arrayBuffer())).metadata();
  return { format, width, height };
}

const [runner] = allProducts.filter(({ shape }) => shape === 'runner').flatMap(productImages);
const path = runner?.path ?? '';
const withSuffix = (suffix: string) => path.replace('.jpg', `${suffix}.jpg`);

test.each([
  [withSuffix('_120x120'), { format: 'jpeg', width: 120, height: 120 }],
  [withSuffix('_90x'), { format: 'jpeg', width: 90, height: 90 }],
  [withSuffix('_9000x9000'), { format: 'jpeg', width: 1600, height: 1600 }],
  [withSuffix('_90x60_crop_center'), { format: 'jpeg', width: 90, height: 60 }],
  [withSuffix('_3200x1600_crop_center'), { format: 'jpeg', width: 1600, height: 800 }],
  [withSuffix('-75x100_90x'), { format: 'jpeg', width: 90, height: 120 }],
  ['/slides/1_100x400.jpg', { format: 'jpeg', width: 100, height: 216 }],
  ['/screens/look-low-tide/36_100x.jpg', { format: 'jpeg', width: 100, height: 216 }],
  ['/screens/nothing/1.jpg', 404],
  ['/places/quay_100x.jpg', { format: 'jpeg', width: 100, height: 100 }],
  ['/places/nothing.jpg', 404],
  ['/files/Transparent%20Gradient.png', { format: 'png', width: 8, height: 8 }],
  ['/files/Transparent%20Gradient_704x16_crop_center.png', { format: 'png', width: 8, height: 8 }],
  ['/files/DSC_0019_800x800.jpg', { format: 'jpeg', width: 800, height: 800 }],
  ['/files/DSC_0019.jpg', 404],
  ['/stamps/empty.png', { format: 'png', width: 240, height: 240 }],
  ['/products/nothing/front.jpg', 404],
  ['/constructor/name.jpg', 404],
])('the status, or the format and size, of %s', async (url, expected) => {
  expect(await readMetadata(url)).toEqual(expected);
});

test.each([
  ['bytes=0-', 206, 0, 145_610],
  ['bytes=100-199', 206, 100, 100],
  ['bytes=145600-200000', 206, 145_600, 10],
  ['bytes=200000-', 416, 0, 0],
  ['', 200, 0, 145_610],
])(
  'a video request with the range "%s" gets status %d and only these bytes',
  async (range, status, first, size) => {
    const video = `${services.getUrl('cdn')}/files/wadden-shore.mp4`;
    const whole = Buffer.from(await (await services.fetch(video)).arrayBuffer());
    const response = await services.fetch(video, { headers: { range } });
    expect(response.status).toBe(status);
    const part = Buffer.from(await response.arrayBuffer());
    expect(part.equals(whole.subarray(first, first + size))).toBe(true);
  },
);

test('every shape can be drawn in all its views', async () => {
  const productsByShape = new Map(allProducts.map((product) => [product.shape, product]));
  const responses = await Promise.all(
    [...productsByShape.values()]
      .flatMap(productImages)
      .map(async (picture) => [picture.path, await readMetadata(picture.path.replace('.jpg', '_24x24.jpg'))]),
  );
  expect(responses.filter(([, size]) => typeof size === 'number')).toEqual([]);
});

test('styles of one shape differ even in the same color, and a style looks the same in all its colors', async () => {
  const fronts = await Promise.all(
    allProducts
      .filter(({ lookProducts }) => !lookProducts)
      .map(async (product) => {
        const appearances = getAppearances({ ...product, color: 'Sage' });
        const picture = await toSvg({ draw: () => drawProduct(appearances, 'front'), ratio: 1 }, 100);
        return [product.style, picture] as const;
      }),
  );
  const styles = new Map(fronts);
  expect(new Set(styles.values()).size).toBe(styles.size);
  expect(fronts.filter(([style, picture]) => styles.get(style) !== picture)).toEqual([]);
});
