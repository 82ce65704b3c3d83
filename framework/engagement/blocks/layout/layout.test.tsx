import '../registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

const { width } = Dimensions.get('window');
const picture = {
  private_type: 'Image',
  source: { uri: 'https://elsewhere.test/shirt.png' },
  altText: 'Shirt',
  useRatio: true,
  ratio: 1,
};
const words = (text: string, more = {}) => ({ private_type: 'Text', text, ...more });

test.each([
  ['Container', 'FlexView'],
  ['Container', 'Container'],
  ['ComponentRow', 'Divider'],
])('a %s leaves out a %s, and draws the rest', async (private_type, unheld) => {
  await renderBlocks([
    { private_type, items: [{ private_type: unheld, items: [words('inner')] }, words('outer')] },
  ]);
  expect(screen.getByText('outer')).toBeVisible();
  expect(screen.queryByText('inner')).toBeNull();
});

test.each([
  ['its own insets', undefined, 15],
  ['those of the card, each with its own', { paddingLeft: '20' }, 30],
])('what lies in a container knows %s', async (_case, cardContainerStyle, inset) => {
  const containerStyle = { paddingLeft: 10, marginLeft: 5 };
  await renderBlocks([{ private_type: 'Container', cardContainerStyle, containerStyle, items: [picture] }]);
  expect(screen.getByLabelText('Shirt')).toHaveStyle({ width: width - inset });
});

test('columns share the width', async () => {
  const column = (flex: number, altText: string) => ({
    options: { flex },
    items: [{ ...picture, altText }],
  });
  await renderBlocks([
    { private_type: 'FlexView', contents: { left: column(1, 'Left'), right: column(2, 'Right') } },
  ]);
  expect(screen.getByLabelText('Left')).toHaveStyle({ width: width / 3 });
  expect(screen.getByLabelText('Right')).toHaveStyle({ width: (width * 2) / 3 });
});
