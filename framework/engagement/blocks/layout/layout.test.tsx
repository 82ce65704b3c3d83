import '../registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { screen } from '@testing-library/react-native';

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
