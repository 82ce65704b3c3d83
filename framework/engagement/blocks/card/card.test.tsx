import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

const story = { private_blocks: [] };
const webPageStory = { ...story, html: { link: 'https://a.test' } };
const link = { type: 'deep-link', value: '/shop', tag: 't' };
const readMore = { private_type: 'CTA', text: 'Go', actions: { type: 'story' } };
const iconText = { private_type: 'IconText', contents: { Text: { text: 'Go' } } };
const content = {
  private_blocks: [{ private_type: 'Text', text: 'Go' }],
  contents: { Text: { text: 'Go' } },
};

/** Presses a card, and records the opened stories, followed links, and reported clicks. */
async function press(private_type: string, fields: object) {
  const handleShowStory = jest.fn();
  const { handleAction, trackClickEvent } = await renderBlocks([{ private_type, ...content, ...fields }], {
    context: { handleShowStory },
  });
  fireEvent.press(screen.getByText('Go'));
  return {
    opened: handleShowStory.mock.calls.flat(),
    followed: handleAction.mock.calls.map(([{ value }]) => value),
    clicks: trackClickEvent.mock.calls.length,
    isLink: screen.queryAllByRole('link').length > 0,
  };
}

const noEffects = { opened: [], followed: [], clicks: 0 };

test.each<[string, object, object]>([
  ['Card', { story }, { opened: ['p1'], clicks: 1 }],
  ['Card', { story, actions: { type: null } }, { opened: ['p1'], clicks: 1 }],
  ['Card', { story: webPageStory }, { followed: ['https://a.test'] }],
  ['Card', { story: webPageStory, private_blocks: [readMore] }, { followed: ['https://a.test'], clicks: 1 }],
  ['Card', { story, actions: link }, { followed: ['/shop'], clicks: 1 }],
  ['Card', { story, actions: { value: '/shop' } }, {}],
  ['Card', {}, {}],
  ['Card', { story, plainCard: true }, {}],
  ['ImageCard', { story }, { opened: ['p1'] }],
  ['ImageCard', { story, actions: link }, { followed: ['/shop'] }],
  ['VideoCard', { story }, { opened: ['p1'] }],
  ['ImageCard', { story, contents: { CTA: { text: 'Go' } } }, { opened: ['p1'] }],
  ['Card', { story, private_blocks: [iconText] }, { opened: ['p1'], clicks: 1 }],
  ['FeaturedTopCard', { story, actions: link }, { opened: ['p1'] }],
  ['FeaturedTopCard', { story: webPageStory }, { followed: ['https://a.test'] }],
  [
    'EventCard',
    { story: webPageStory, contents: { Title: { text: 'Go' } } },
    { followed: ['https://a.test'] },
  ],
  ['FeaturedTopCard', {}, { opened: ['p1'] }],
  ['SimpleCard', { story }, {}],
])('a press on a %s with %j opens the right story or link', async (private_type, fields, expected) => {
  // Focusable only if it opens something.
  const isLink = 'opened' in expected || 'followed' in expected;
  expect(await press(private_type, fields)).toEqual({ ...noEffects, ...expected, isLink });
});

test.each(['ImageCard', 'FeaturedTopCard', 'EventCard', 'SimpleCard'])(
  'a %s without contents renders no text and no button',
  async (private_type) => {
    await renderBlocks([{ private_type, contents: {} }]);
    // On a phone, an empty text is as high as a line.
    expect(screen.UNSAFE_queryAllByType(Text)).toEqual([]);
    expect(screen.queryByRole('button')).toBeNull();
  },
);

test('a button in a card follows the card’s action, even if the card itself can’t be pressed', async () => {
  const button = { private_type: 'CTA', text: 'Shop', actions: { value: '/own' } };
  const card = { private_type: 'Card', actions: link, plainCard: true, private_blocks: [button] };
  const { handleAction } = await renderBlocks([card]);
  fireEvent.press(screen.getByText('Shop'));
  expect(handleAction.mock.calls).toEqual([[expect.objectContaining({ value: '/shop' })]]);
});

test.each<[string, object, string[]]>([
  ['a day and a time', { date: '1 May', time: '18:00' }, ['1 May | 18:00']],
  ['a day', { date: '1 May' }, ['1 May']],
  [
    'the date and time written by editors',
    { date: '1 May', textDate: 'In May', textTime: 'At six' },
    ['In May\nAt six'],
  ],
])('an event shows %s', async (_case, when, lines) => {
  await renderBlocks([{ private_type: 'Event', eventInfo: { when, where: 'Tokyo' } }]);
  for (const line of [...lines, 'WHEN', 'WHERE', 'Tokyo']) expect(screen.getByText(line)).toBeVisible();
  expect(screen.queryByText('WHY')).toBeNull();
});

test('an event card shows its date and time, and opens its story', async () => {
  const handleShowStory = jest.fn();
  const localization = [{ language: 'en', value: 'Soon' }];
  const When = { localization, textDate: 'In May', textTime: 'At six' };
  await renderBlocks([{ private_type: 'EventCard', contents: { When } }], {
    context: { handleShowStory, language: 'en' },
  });
  expect(screen.getByText('At six')).toBeVisible();
  expect(screen.queryByText('Soon')).toBeNull();
  fireEvent.press(screen.getByText('In May'));
  expect(handleShowStory).toHaveBeenCalledWith('p1');
});
