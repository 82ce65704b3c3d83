import { goods } from '@services/seed/goods';
import { productPictures } from '@services/seed/pictures';
import { type Running, startServices } from '@services/testing/startServices';
import sharp from 'sharp';

let running: Running;
beforeAll(async () => {
  running = await startServices();
});
afterAll(() => running.close());

async function measure(path: string) {
  const response = await running.ask(running.at('cdn') + path);
  if (!response.ok) return response.status;
  const { format, width, height } = await sharp(Buffer.from(await response.arrayBuffer())).metadata();
  return { format, width, height };
}

const [runner] = goods.filter(({ shape }) => shape === 'runner').flatMap(productPictures);
const path = runner?.path ?? '';
const sized = (suffix: string) => path.replace('.jpg', `${suffix}.jpg`);

test.each([
  [sized('_120x120'), { format: 'jpeg', width: 120, height: 120 }],
  [sized('_90x'), { format: 'jpeg', width: 90, height: 90 }],
  [sized('_9000x9000'), { format: 'jpeg', width: 1600, height: 1600 }],
  ['/slides/1_100x400.jpg', { format: 'jpeg', width: 100, height: 216 }],
  ['/stamps/empty.png', { format: 'png', width: 240, height: 240 }],
  ['/products/nothing/front.jpg', 404],
  ['/constructor/name.jpg', 404],
])('%s', async (address, expected) => {
  expect(await measure(address)).toEqual(expected);
});

test('there is a picture of every kind of thing', async () => {
  const kinds = new Map(goods.map((product) => [product.shape, product]));
  const answers = await Promise.all(
    [...kinds.values()]
      .flatMap(productPictures)
      .map(async (picture) => [picture.path, await measure(picture.path.replace('.jpg', '_24x24.jpg'))]),
  );
  expect(answers.filter(([, size]) => typeof size === 'number')).toEqual([]);
});
