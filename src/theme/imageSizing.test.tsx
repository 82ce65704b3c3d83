import { content } from '@framework/env/env';
import { PixelRatio } from 'react-native';
import { getImageURIForSlot, resizeProductImage, resizeShopifyImageURI } from './imageSizing';

const cdn = (path: string) => `https://${content.imageCdnHost}/files/${path}`;

test.each([
  ['a query', cdn('a.png?v=1'), cdn('a_352x528.png?v=1')],
  ['no query', cdn('a.webp'), cdn('a_352x528.webp')],
  ['a copy with another size', cdn('a_10x10.jpg'), cdn('a_10x10_352x528.jpg')],
  ['an extension inside the path', cdn('a.jpg/b.png'), cdn('a.jpg/b_352x528.png')],
  ['an extension in capitals', cdn('a.PNG'), cdn('a.PNG')],
  ['an extension before a fragment', cdn('a.png#x'), cdn('a.png#x')],
  ['another format', cdn('a.tif'), cdn('a.tif')],
  ['another host', 'https://example.com/a.png', 'https://example.com/a.png'],
  ['no URL', undefined, undefined],
])('the URL of a resized copy: %s', (_name, uri, expected) => {
  expect(resizeShopifyImageURI(uri, 172, 258, 2)).toBe(expected);
});

test('views of almost the same size request the same copy, which is at least as large', () => {
  for (const width of [187, 189, 192])
    expect(resizeShopifyImageURI(cdn('a.png'), width, 100.25, 3)).toBe(cdn('a_576x304.png'));
});

test.each([
  ['a cropped copy that fills the view', cdn('a.png?v=1'), false, cdn('a_704x480_crop_center.png?v=1')],
  ['a copy that fits into the view', cdn('a.png?v=1'), true, cdn('a_704x480.png?v=1')],
  ['the given copy', cdn('a_10x10_crop_center.jpg?v=1'), true, cdn('a_10x10_crop_center.jpg?v=1')],
  ['the given copy with only a width', cdn('a_800x.jpg'), false, cdn('a_800x.jpg')],
  ['an image whose own name ends in a size, unchanged', cdn('a_800x800.jpg'), false, cdn('a_800x800.jpg')],
  [
    'an image from another host, unchanged',
    'https://example.com/a_9x9.png',
    false,
    'https://example.com/a_9x9.png',
  ],
])('a view requests %s', (_name, uri, isContained, expected) => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
  for (const height of [233, 233.5]) {
    expect(getImageURIForSlot(uri, { height, isContained, width: 350 })).toBe(expected);
  }
});

describe('A product image', () => {
  it('is rendered with its own aspect ratio, and requested in that size', () => {
    const image = { uri: cdn('a.png?v=1'), width: 1000, height: 1500, altText: 'Boot' };
    const resized = { ...image, uri: cdn('a_352x528.png?v=1') };
    expect(resizeProductImage(image, 200.7, 2)).toEqual({
      productImageWidth: 172,
      productImageHeight: 258,
      productImageResized: resized,
      productImageResizedSource: resized,
    });
    expect(image.uri).toBe(cdn('a.png?v=1'));
  });

  it.each([
    ['without a height', { uri: '', width: 1000 }],
    ['of the app itself', 7],
  ])('%s is square and stays as it is', (_name, image) => {
    const sized = resizeProductImage(image, 200);
    expect(sized).toEqual({ productImageWidth: 172, productImageHeight: 172, productImageResized: image });
    expect(sized.productImageResized).toBe(image);
  });
});
