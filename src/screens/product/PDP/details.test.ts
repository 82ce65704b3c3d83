import { REGION } from '@/core/enums/regions';
import { regionSettings } from '@/core/locale/regionSettings';
import { getVendorPath } from '@/navigation/linking/getVendorPath';
import { getGalleryHeight, toSlides } from '@/screens/product/gallery/slides';
import { getFinalSaleRule } from '@/screens/product/getFinalSaleRule';
import { parseRichText } from '@/screens/product/parseRichText';

test.each([
  ['Tarn & Co.', '/shop/pindex/tarn--co-'],
  ["O'Neil", '/shop/pindex/oneil'],
  // Brands whose collection has a different name.
  ['Caro Winsom', '/shop/pindex/caro-winsom-1'],
  ['Fox & Ferry', '/shop/pindex/fox-ferry'],
  [' ', undefined],
])('the collection of the brand "%s" is at %s', (vendor, path) => {
  expect(getVendorPath(vendor)).toBe(path);
});

test.each([
  ['eu-final-sale', REGION.EU, 'unopenedOnly'],
  ['final-sale', REGION.EU, undefined],
  ['eu-final-sale', REGION.UK, 'final'],
  ['final-sale', REGION.WW, 'final'],
  ['sale', REGION.WW, undefined],
])('the tag "%s" in %s makes the rule for returns: %s', (tag, region, rule) => {
  expect(getFinalSaleRule({ tags: [tag] }, regionSettings[region].finalSaleRule)).toBe(rule);
});

const richText = (...blocks: object[][]) =>
  JSON.stringify({ type: 'root', children: blocks.map((children) => ({ type: 'paragraph', children })) });

test.each([
  ['paragraphs', richText([{ value: 'One' }], [{ value: '' }], [{ value: 'Two' }]), ['One', '', 'Two']],
  ['words in bold', richText([{ value: 'Ships in ' }, { value: 'May', bold: true }]), ['Ships in May']],
  ['a link', richText([{ type: 'link', url: '/', children: [{ value: 'here' }] }]), undefined],
  ['a JSON array', '["One"]', undefined],
  ['plain text', 'One', undefined],
  ['no text', undefined, undefined],
])('parses rich text: %s', (_name, text, lines) => {
  expect(parseRichText(text)).toEqual(lines);
});

test('a video comes first, with the first image as its poster', () => {
  const [one, two] = [{ uri: '1.jpg' }, { uri: '2.jpg' }];
  expect(toSlides([one, two], 'video.mp4')).toEqual([
    { id: 0, src: { uri: 'video.mp4' }, poster: one },
    { id: 1, src: one },
    { id: 2, src: two },
  ]);
});

test.each([
  [[1.25, 1.5], 390, 487.5],
  [[1], 390, 425],
  [[4], 390, 624],
  [[], 390, 425],
  [[1], 360, 425],
  [[1], 320, 320],
  [[], 320, 320],
])('images with the sizes %j result in a gallery %d wide and %d high', (ratios, width, height) => {
  const images = ratios.map((ratio) => ({ width: 100, height: 100 * ratio }));
  expect(getGalleryHeight([...images, { uri: 'unknown.jpg' }], width)).toBe(height);
});
