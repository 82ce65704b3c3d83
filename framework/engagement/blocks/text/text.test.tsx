import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import type { EngagementBlock } from '@framework/engagement/records';
import { fireEvent, screen } from '@testing-library/react-native';

const text = (fields: object) => ({ private_type: 'Text', text: 'Hello {{firstName}}', ...fields });
const dynamicData = { firstName: 'June', points: '3', tags: ['a'] };

test.each<[string, object, string]>([
  ['the shopper’s own values', {}, 'Hello June'],
  ['no text for an unknown value', { text: 'Hello{{ firstName }}{{tags}}{{toString}}!' }, 'Hello!'],
  ['the shopper’s language', { localization: [{ language: 'ja', value: '{{firstName}}さん' }] }, 'Juneさん'],
  [
    'the default text without a translation',
    { localization: [{ language: 'fr', value: 'x' }] },
    'Hello June',
  ],
  ['the same text while it fades in', { animateIndex: 2 }, 'Hello June'],
])('a text shows %s', async (_case, fields, expected) => {
  await renderBlocks([text(fields)], { context: { dynamicData, language: 'ja' } });
  expect(screen.getByText(expected)).toBeOnTheScreen();
});

test('a press on a linked text opens its own link, not its card’s, and is tracked', async () => {
  const card = { cardActions: { type: 'deep-link', value: '/card' } };
  const { handleAction, trackClickEvent } = await renderBlocks(
    [text({ link: '/shop', cid: 'x', tag: 't' })],
    { card },
  );
  fireEvent.press(screen.getByText('Hello '));
  expect(handleAction).toHaveBeenCalledWith({
    type: 'deep-link',
    value: '/shop',
    id: 'p1',
    name: 'Spring',
    tag: 't',
    contentType: 'feed',
    componentId: 'x',
  });
  expect(trackClickEvent).toHaveBeenCalledWith(
    expect.objectContaining({ clickType: 'deep-link', postId: 'p1' }),
  );
});

test('a block of an unknown type, or with invalid fields, is skipped, and the others are rendered', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await renderBlocks([
    { private_type: 'text', text: 'unknown' },
    text({ text: { not: 'a text' } }),
    { private_type: 'toString' },
    text({ text: 'rendered' }),
  ]);
  expect(screen.getByText('rendered')).toBeVisible();
  expect(screen.queryByText('unknown')).toBeNull();
});

const contents = {
  Text: { text: 'Washing linen' },
  CTA: { enabled: true, text: 'Buy soap', actions: { value: '/soap' } },
};
const row = { private_type: 'IconText', link: '/care', contents };
const title = {
  private_type: 'TitleWithLink',
  contents: { Text: { text: 'Care' }, TextLink: { enabled: true, text: 'All', link: '/all' } },
};
const card = { cardActions: { type: 'deep-link', value: '/card' } };

test.each<[string, EngagementBlock, object, string, string, number]>([
  ['a row', row, {}, 'Washing linen', '/care', 1],
  ['a row in a card', row, card, 'Washing linen', '/card', 1],
  ['a button in a row', row, {}, 'Buy soap', '/soap', 0],
  ['a link beside a title in a card', title, card, 'All', '/all', 0],
])('a press on %s opens the right URL', async (_case, block, context, label, value, clicks) => {
  const { handleAction, trackClickEvent } = await renderBlocks([block], { card: context });
  fireEvent.press(screen.getByText(label));
  expect(handleAction.mock.calls).toEqual([[expect.objectContaining({ type: 'deep-link', value })]]);
  expect(trackClickEvent).toHaveBeenCalledTimes(clicks);
});
