import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import type { EngagementBlock } from '@framework/engagement/records';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Path } from 'react-native-svg';

const linkAction = { type: 'deep-link', value: '/value', link: '/link', tag: 'own' };
const story = { private_blocks: [] };

test.each<[string, object, object, object | undefined, object | undefined]>([
  [
    'follows its own action outside of cards',
    linkAction,
    {},
    { type: 'deep-link', value: '/link', tag: 'own' },
    { clickType: 'deep-link', destination: '/link' },
  ],
  ['opens a link without a type', { value: '/value' }, {}, { type: 'deep-link', value: '/value' }, {}],
  [
    'follows its card’s action inside a card',
    linkAction,
    { cardActions: { type: 'modal', value: 'm', tag: 'card' } },
    { type: 'modal', value: 'm', tag: 'own' },
    { clickType: 'modal' },
  ],
  [
    'does nothing in a card whose action has no value',
    linkAction,
    { cardActions: { type: 'modal' } },
    undefined,
    undefined,
  ],
  [
    'requests a story if its card has none',
    { type: 'story', value: 's' },
    {},
    { type: 'story', value: 's' },
    { clickType: 'story' },
  ],
])('a button %s', async (_case, actions, card, action, click) => {
  const { handleAction, trackClickEvent } = await renderBlocks(
    [{ private_type: 'CTA', text: 'Go', actions }],
    { card },
  );
  fireEvent.press(screen.getByText('Go'));
  expect(handleAction.mock.calls).toEqual(action ? [[expect.objectContaining(action)]] : []);
  expect(trackClickEvent.mock.calls).toEqual(click ? [[expect.objectContaining(click)]] : []);
});

test('a button opens the story of its card, and the press is tracked', async () => {
  const handleStoryAction = jest.fn();
  const card = { story, handleStoryAction, cardActions: { type: 'deep-link', value: '/card' } };
  const actions = { type: 'story' };
  const { handleAction, trackClickEvent } = await renderBlocks(
    [{ private_type: 'CTA', text: 'Read', actions }],
    { card },
  );
  fireEvent.press(screen.getByText('Read'));
  expect(handleStoryAction).toHaveBeenCalledWith(story);
  expect(trackClickEvent).toHaveBeenCalledWith(expect.objectContaining({ clickType: 'story' }));
  expect(handleAction).not.toHaveBeenCalled();
});

const mail = { type: 'email', value: 'a@a.test', subject: 'Linen', body: 'Hello' };

test.each<[string, EngagementBlock]>([
  ['of a button', { private_type: 'CTA', text: 'Write', actions: mail }],
  [
    'of a card with a button',
    { private_type: 'ImageCard', actions: mail, contents: { CTA: { text: 'Write' } } },
  ],
  [
    'of a full-screen card',
    { private_type: 'FullScreenImageCard', actions: mail, contents: { Headline: { text: 'Write' } } },
  ],
])('the email %s has its subject and body', async (_case, block) => {
  const { handleAction } = await renderBlocks([block]);
  fireEvent.press(screen.getByText('Write'));
  expect(handleAction.mock.calls).toEqual([[expect.objectContaining(mail)]]);
});

test('disables buttons on a slide that is pressable as a whole', async () => {
  const { handleAction } = await renderBlocks([
    { private_type: 'CTA', text: 'Go', actions: linkAction, isReel: true },
  ]);
  fireEvent.press(screen.getByText('Go'));
  expect(handleAction).not.toHaveBeenCalled();
});

const go = { text: 'Go', actions: linkAction };
const stop = { text: 'Stop', actions: linkAction };

test.each<[string, object, number]>([
  ['TwinCTA', { contents: { leftCTA: go, rightCTA: stop } }, 2],
  ['StackedButtons', { contents: { topCTA: go, bottomCTA: stop } }, 0],
  ['CTARow', { items: [go, stop] }, 2],
])('both buttons of a %s follow their actions', async (private_type, fields, clicks) => {
  const { handleAction, trackClickEvent } = await renderBlocks([{ private_type, ...fields }]);
  for (const name of ['Go', 'Stop']) fireEvent.press(screen.getByText(name));
  expect(handleAction).toHaveBeenCalledTimes(2);
  expect(trackClickEvent).toHaveBeenCalledTimes(clicks);
});

test.each(['TextBanner', 'VideoCard', 'TwinCTA', 'StackedButtons', 'TextWithButton'])(
  'a %s without a button has no empty button for screen readers',
  async (private_type) => {
    await renderBlocks([{ private_type, contents: { Text: { text: 'Linen' } } }]);
    expect(screen.queryAllByRole('button')).toEqual([]);
  },
);

test('the arrow of a button has the color set by editors', async () => {
  const icon = { type: 'rightArrow', iconStyle: { tintColor: '#fff' } };
  await renderBlocks([{ private_type: 'CTA', text: 'Go', icon }]);
  expect(screen.UNSAFE_getByType(Path).props.stroke).toBe('#fff');
});

test('a post is shared through the platform’s sheet, and a sheet that fails to open is only logged', async () => {
  const share = jest.fn().mockRejectedValue(new Error('no sheet'));
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  Object.assign(navigator, { share });
  await renderBlocks([
    { private_type: 'Share', message: 'Linen', shareTitle: 'Look', url: 'https://a.test' },
  ]);
  fireEvent.press(screen.getByRole('button', { name: 'Share' }));
  expect(share).toHaveBeenCalledWith({ text: 'Linen', title: 'Look', url: 'https://a.test' });
  await waitFor(() => expect(warn).toHaveBeenCalledWith('Error opening sharing:', new Error('no sheet')));
});
