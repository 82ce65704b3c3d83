import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import type { EngagementBlock } from '@framework/engagement/records';
import { clearContentCache } from '@framework/engagement/service/contentCache';
import { engagementService } from '@framework/engagement/service/EngagementService';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { setClockOffset } from '@framework/time/now';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import * as storage from '@platform/storage/storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState, StyleSheet } from 'react-native';
import { InteractiveCountdown } from './InteractiveCountdown';
import { deleteOldAnswers, removeAnswers } from './storedAnswers';
import { getTimeLeft } from './timeLeft';

afterEach(() => jest.restoreAllMocks());

registerFeedHandlers({ storageKeys: ['region', 'cartId'] });
const like = (segmentationKey?: string) => ({
  private_type: 'InteractiveLike',
  likeData: { segmentationKey },
});
const answers = [{ label: 'Red', value: 'r' }, { label: 'Blue' }, {}];
const createQuestion = (private_type: string, segmentationKey?: string) => ({
  private_type,
  questionData: { answers, questionLabel: 'Colour', segmentationKey },
});

/**
 * Renders a block, and records what is sent to the service and reported to the feed. With `isAccepted` false, the
 * service refuses the answer.
 */
async function renderBlock(block: EngagementBlock, isAccepted = true) {
  const setProfileAttributes = jest
    .spyOn(engagementService, 'setProfileAttributes')
    .mockResolvedValue(isAccepted);
  const handleAttributeChange = jest.spyOn(TarvikService, 'addAttributes');
  const { trackClickEvent } = await renderBlocks([block]);
  return { handleAttributeChange, setProfileAttributes, trackClickEvent };
}

const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const getStored = async (key: string) => (await storage.multiGet([key]))[0]?.[1];

test.each<[string, EngagementBlock, string, string, string | undefined, object, string, string | boolean]>([
  ['a like', like('linen'), 'Like', 'linen', undefined, { linen: false }, 'true', true],
  ['a withdrawn like', like('linen'), 'Like', 'linen', 'true', { linen: true }, 'false', false],
  ['a poll', createQuestion('InteractivePoll', 'hue'), 'Red', 'hue', undefined, { hue: '' }, 'r', 'r'],
  ['a quiz', createQuestion('InteractiveQuiz'), 'Blue', 'Colour', 'r', { Colour: 'r' }, 'Blue', 'Blue'],
])(
  '%s is sent to the service, reported to the feed, and stored',
  async (_case, block, name, key, stored, before, value, attribute) => {
    if (stored) await storage.multiSet([[key, stored]]);
    const { handleAttributeChange, setProfileAttributes } = await renderBlock(block);
    expect(handleAttributeChange.mock.calls).toEqual([[before]]);
    await press(name);
    expect(setProfileAttributes).toHaveBeenCalledWith([{ key, value }]);
    expect(handleAttributeChange).toHaveBeenLastCalledWith({ [key]: attribute });
    expect(await getStored(key)).toBe(value);
    expect(screen.queryByRole('button', { name, selected: true }) !== null).toBe(value !== 'false');
  },
);

test('ignores an answer that the service rejects, but tracks the press', async () => {
  const { handleAttributeChange, trackClickEvent } = await renderBlock(
    createQuestion('InteractivePoll', 'hue'),
    false,
  );
  await press('Red');
  expect(trackClickEvent).toHaveBeenCalledWith(
    expect.objectContaining({
      clickType: 'poll-clicked',
      segmentationKey: 'hue',
      segmentationValue: answers[0],
    }),
  );
  expect(handleAttributeChange).toHaveBeenCalledTimes(1);
  expect(await getStored('hue')).toBeNull();
  expect(screen.getByRole('button', { name: 'Red' })).not.toBeSelected();
  expect(screen.queryByRole('button', { busy: true })).toBeNull();
});

test('an answer that is accepted after its shopper has signed out is not attributed to the next shopper', async () => {
  const { handleAttributeChange, setProfileAttributes } = await renderBlock(
    createQuestion('InteractivePoll', 'hue'),
  );
  setProfileAttributes.mockImplementation(async () => {
    await clearContentCache();
    return true;
  });
  await press('Red');
  // The service already has the answer, and must delete it.
  expect(setProfileAttributes.mock.calls).toEqual([
    [[{ key: 'hue', value: 'r' }]],
    [[{ key: 'hue', value: '' }]],
  ]);
  expect(handleAttributeChange).toHaveBeenCalledTimes(1);
  expect(await getStored('hue')).toBeNull();
});

test('the next shopper can give the same answer while the previous one’s request is still pending', async () => {
  const { setProfileAttributes } = await renderBlock(createQuestion('InteractivePoll', 'hue'));
  let respond = (_isAccepted: boolean) => {};
  setProfileAttributes.mockImplementationOnce(() => new Promise((resolve) => (respond = resolve)));
  await press('Red');
  await act(() => clearContentCache());
  await press('Red');
  await act(async () => respond(true));
  expect(screen.getByRole('button', { name: 'Red' })).toBeSelected();
});

test('answers are sent in order, even if the post was closed and reopened in between', async () => {
  const responses: (() => void)[] = [];
  const setProfileAttributes = jest
    .spyOn(engagementService, 'setProfileAttributes')
    .mockImplementation(() => new Promise((resolve) => responses.push(() => resolve(true))));
  const isSelected = (name: string) => screen.queryByRole('button', { name, selected: true }) !== null;
  const poll = createQuestion('InteractivePoll', 'hue');
  await renderBlocks([poll]);
  await press('Red');
  await screen.unmount();
  await renderBlocks([poll]);
  expect(screen.getByLabelText('Red')).toBeBusy();
  await press('Blue');
  expect(screen.getByLabelText('Blue')).toBeBusy();
  expect(setProfileAttributes.mock.calls).toEqual([[[{ key: 'hue', value: 'r' }]]]);
  await act(async () => responses.shift()?.());
  expect(isSelected('Red')).toBe(true);
  await act(async () => responses.shift()?.());
  expect([isSelected('Red'), isSelected('Blue'), await getStored('hue')]).toEqual([false, true, 'Blue']);
  expect(screen.queryByRole('button', { busy: true })).toBeNull();
});

test('sends a like from a slide of a carousel', async () => {
  const carousel = { private_type: 'ImageCarouselV2', items: [like('linen')] };
  const { handleAttributeChange, setProfileAttributes } = await renderBlock(carousel);
  await press('Like');
  expect(setProfileAttributes).toHaveBeenCalledWith([{ key: 'linen', value: 'true' }]);
  expect(handleAttributeChange).toHaveBeenLastCalledWith({ linen: true });
  expect(screen.getByRole('button', { name: 'Like' })).toBeSelected();
});

test('deleting a previous shopper’s answers is retried until the service can be reached', async () => {
  await renderBlock(createQuestion('InteractivePoll', 'hue'));
  await press('Red');
  await act(async () => expect(await removeAnswers()).toEqual(['hue']));
  const setProfileAttributes = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  for (let times = 0; times < 3; times += 1) await deleteOldAnswers({ setProfileAttributes });
  expect(setProfileAttributes.mock.calls).toEqual(Array(2).fill([[{ key: 'hue', value: '' }]]));
});

test('accepts an answer even if storage is full, and deletes it when the shopper changes', async () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const write = jest.spyOn(storage, 'multiSet').mockRejectedValue(new Error('The device is full.'));
  const { setProfileAttributes } = await renderBlock(createQuestion('InteractivePoll', 'hue'));
  await press('Red');
  expect(screen.getByRole('button', { name: 'Red' })).toBeSelected();
  await act(async () => expect(await removeAnswers()).toEqual(['hue']));
  expect(screen.getByRole('button', { name: 'Red' })).not.toBeSelected();
  await deleteOldAnswers(engagementService);
  expect(setProfileAttributes).toHaveBeenLastCalledWith([{ key: 'hue', value: '' }]);
  write.mockRestore();
});

test('a pending like is not sent again', async () => {
  const { setProfileAttributes, trackClickEvent } = await renderBlock(like('linen'));
  await act(async () => {
    for (let times = 0; times < 2; times += 1) fireEvent.press(screen.getByRole('button', { name: 'Like' }));
  });
  expect(setProfileAttributes).toHaveBeenCalledTimes(1);
  expect(trackClickEvent).toHaveBeenCalledTimes(1);
  await press('Like');
  expect(setProfileAttributes).toHaveBeenLastCalledWith([{ key: 'linen', value: 'false' }]);
});

test.each([
  ['region', true],
  ['cartId-JP-member', true],
  ['LAST_ENGAGEMENT_FETCH', true],
  ['cachedImages/a.png', true],
  ['/feeds/1/', true],
  ['regions', false],
])('a poll with the key "%s" does not overwrite what the app stores under it', async (key, isReserved) => {
  await storage.multiSet([[key, 'kept']]);
  const { handleAttributeChange } = await renderBlock(createQuestion('InteractivePoll', key));
  expect(handleAttributeChange).toHaveBeenCalledWith({ [key]: isReserved ? '' : 'kept' });
  await press('Red');
  expect(await getStored(key)).toBe(isReserved ? 'kept' : 'r');
  expect(await getStored(`interactiveAnswer/${key}`)).toBe(isReserved ? 'r' : null);
});

const white = { backgroundColor: '#fff', borderColor: '#262727', borderWidth: 1 };
const dark = { backgroundColor: '#262727', borderColor: '#262727' };

test.each([
  ['InteractivePoll', 'standard', { answerStylesActive: {} }],
  ['InteractiveQuiz', 'standard', {}],
  ['InteractivePoll', 'white', { answerStylesIdle: white, answerStylesTextIdle: { color: '#262727' } }],
  ['InteractiveQuiz', 'dark', { answerButtonStylesIdle: dark, answerStylesTextIdle: { color: '#fff' } }],
])('the selected answer of an %s with %s answers stands out', async (kind, colors, styles) => {
  await renderBlock({ ...createQuestion(kind, `${kind} ${colors}`), styles });
  const getBackground = () => StyleSheet.flatten(screen.getByRole('button', { name: 'Red' }).props.style);
  const before = getBackground();
  await press('Red');
  expect(getBackground()).not.toEqual(before);
});

test('a link is shared, and a share sheet that fails to open is only logged', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const share = jest.fn().mockRejectedValue(new Error('no sheet'));
  Object.assign(navigator, { share });
  const { trackClickEvent } = await renderBlock({
    private_type: 'InteractiveShare',
    sharedUrl: 'https://a.test',
  });
  await press('Share');
  expect(share).toHaveBeenCalledWith({
    text: 'Share Message',
    title: 'https://a.test',
    url: 'https://a.test',
  });
  expect(trackClickEvent).toHaveBeenCalledWith(expect.objectContaining({ clickType: 'share-clicked' }));
  await waitFor(() => expect(error).toHaveBeenCalledWith(new Error('no sheet')));
});

const now = Date.parse('2030-05-01T12:00:00Z');

test.each([
  ['2030-05-02T14:03:30Z', '01:02:03'],
  ['2030-09-01T12:00:00Z', '123:00:00'],
  ['2030-05-01T12:00:59Z', '00:00:00'],
  ['2030-04-01T12:00:00Z', '00:00:00'],
  ['soon', '00:00:00'],
  [undefined, '00:00:00'],
])('the time left until %s is %s', (endDate, left) => {
  expect(getTimeLeft(endDate, now)).toBe(left);
});

test.each([
  ['its first block', { private_type: 'Text', text: 'Now!' }, true],
  ['zeros if that block isn’t supported', { private_type: 'InteractivePoll' }, false],
])('a countdown ends with %s', async (_case, next, isReplaced) => {
  jest.useFakeTimers({ now });
  const block = { private_type: 'InteractiveCountdown', endDate: now + 61_000, items: [next] };
  await renderBlocks([block]);
  expect(screen.getByRole('timer', { name: '0 Days, 0 Hours, 1 Minutes' })).toBeVisible();
  await act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('Now!') !== null).toBe(isReplaced);
  expect(screen.queryByRole('timer') === null).toBe(isReplaced);
  jest.useRealTimers();
});

test('a countdown updates only when its digits change, and never while it is invisible', async () => {
  jest.useFakeTimers({ now });
  const createElement = (isInView: boolean) => (
    <InViewContext value={isInView}>
      <InteractiveCountdown endDate={now + 630_000} />
    </InViewContext>
  );
  const getMinutes = () => screen.getByRole('timer').props['aria-label'].split(', ')[2];
  render(createElement(true));
  expect(getMinutes()).toBe('10 Minutes');
  await act(() => jest.advanceTimersToNextTimerAsync());
  expect([getMinutes(), Date.now() - now]).toEqual(['9 Minutes', 30_001]);
  screen.rerender(createElement(false));
  expect(jest.getTimerCount()).toBe(0);
  jest.setSystemTime(now + 300_000);
  screen.rerender(createElement(true));
  expect(getMinutes()).toBe('5 Minutes');
  // The phone sleeps, which suspends its timers.
  jest.setSystemTime(now + 400_000);
  act(() => {
    for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener('active');
  });
  expect(getMinutes()).toBe('3 Minutes');
  jest.useRealTimers();
});

test('a countdown that ended because of a wrong clock continues once the right time is known', async () => {
  let offset = 0;
  let notify = () => {};
  const subscribe = (onChange: () => void) => {
    notify = onChange;
    return () => {};
  };
  setClockOffset({ getState: () => offset, subscribe });
  const next = { private_type: 'Text', text: 'Now!' };
  await renderBlocks([{ private_type: 'InteractiveCountdown', endDate: Date.now() - 1000, items: [next] }]);
  expect(screen.getByText('Now!')).toBeVisible();
  offset = -90_000;
  await act(async () => notify());
  expect(screen.getByRole('timer', { name: '0 Days, 0 Hours, 1 Minutes' })).toBeVisible();
  offset = 0;
});

test('renders the block after a finished countdown on the first render, to avoid a layout shift', async () => {
  await renderBlocks([
    { private_type: 'InteractiveCountdown', endDate: 1, items: [{ private_type: 'Text', text: 'Now!' }] },
  ]);
  expect(screen.getByText('Now!')).toBeVisible();
  expect(screen.queryByRole('timer')).toBeNull();
});
