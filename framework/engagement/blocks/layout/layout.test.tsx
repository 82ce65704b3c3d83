import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { SHRINK_FIRST } from '@framework/engagement/render/placement';
import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

const createText = (text: string, fields = {}) => ({ private_type: 'Text', text, ...fields });

test.each([
  ['Container', 'FlexView'],
  ['Container', 'Container'],
  ['ComponentRow', 'Divider'],
])('a %s skips a %s, and renders the rest', async (private_type, skippedType) => {
  await renderBlocks([
    {
      private_type,
      items: [{ private_type: skippedType, items: [createText('inner')] }, createText('outer')],
    },
  ]);
  expect(screen.getByText('outer')).toBeVisible();
  expect(screen.queryByText('inner')).toBeNull();
});

const image = { private_type: 'Image', altText: 'Shirt', source: { uri: 'a.png' } };
const button = { private_type: 'CTA', accessibilityLabel: 'Shirt', text: 'Read the whole story' };

test.each<[string, object, number]>([
  ['an image', image, 2],
  ['an image with a fixed width', { ...image, useRatio: true, ratio: 1, fixedWidth: 24 }, 0],
  ['an image whose fixed width is ignored without a ratio', { ...image, fixedWidth: 24 }, 2],
  ['an image sized by its ratio', { ...image, useRatio: true, ratio: 1, imageStyle: { width: 24 } }, 2],
  ['a button', button, 0],
  ['a stretched button', { ...button, buttonStyle: { width: '100%' } }, 2],
])('a nested row leaves space for a text if its content can shrink: %s', async (_case, block, count) => {
  const inner = { private_type: 'ComponentRow', items: [block] };
  await renderBlocks([
    { private_type: 'ComponentRow', items: [createText('Washed twice, and soft'), inner] },
  ]);
  const shirt = screen.getByLabelText('Shirt');
  const shrinking = [];
  for (let view: typeof shirt | null = shirt; view; view = view.parent)
    if (typeof view.type === 'string') shrinking.push(StyleSheet.flatten(view.props.style)?.flexShrink);
  expect(shrinking.filter((factor) => factor === SHRINK_FIRST.flexShrink)).toHaveLength(count);
});
