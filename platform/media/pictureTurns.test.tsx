/*
 * Draws a row of four pictures inside nested `InTurn` parts and follows which of them have an
 * address, since a picture without its turn is drawn without `src`. The tests move the page on
 * show, cover everything with another screen, and end loads by calling the handlers of the `img`
 * elements. The queue behind this is shared by the whole module and moves on by a timer, so time
 * has to be advanced before a waiting picture can begin.
 */
import { CachedImage } from '@platform/media/cachedImage';
import { Video } from '@platform/media/video';
import { onlineManager } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { InTurn, usePictureTurn } from './pictureTurns';

jest.useFakeTimers();

type Place = { host?: string; isCovered?: boolean; shown: string };

/** Four pages, of which one is on show, each with its picture. Without a host, the pictures have no address. */
const draw = ({ host = 'https://', isCovered = false, shown }: Place) => (
  <InTurn isOnShow={!isCovered}>
    {[...'abcd'].map((name) => (
      <InTurn isOnShow={name === shown} key={name}>
        <CachedImage source={{ uri: host && `${host}${name}` }} />
      </InTurn>
    ))}
  </InTurn>
);

const findPictures = () => screen.UNSAFE_getAllByType('img' as never);
/**
 * Joins the last letters of the addresses in page order. Pictures without an address add nothing,
 * so "bc" means that b and c are loading or have loaded.
 */
const getAsked = () =>
  findPictures()
    .map(({ props }) => props.src?.at(-1))
    .join('');
/**
 * Longer than the 100 ms after which the queue begins its next picture.
 */
const rest = () => act(() => jest.advanceTimersByTimeAsync(1000));

/**
 * Throws for a picture that has no address yet, so each call also proves that its turn had come.
 * The rest afterwards lets the next picture begin.
 */
async function end(name: string, how: 'onError' | 'onLoad'): Promise<void> {
  const picture = findPictures().find(({ props }) => props.src?.endsWith(name));
  if (!picture) throw new Error(`Nobody has asked for "${name}".`);
  await act(async () => picture.props[how]({ currentTarget: { style: {} } }));
  await rest();
}

test('pictures that are not on show wait for the one that is, and then load one by one', async () => {
  await render(draw({ shown: 'b' }));
  await rest();
  expect(getAsked()).toBe('b');
  await end('b', 'onLoad');
  expect(getAsked()).toBe('ab');
  // A failed picture loses its address and no longer blocks the queue: a drops out and c follows,
  // while b keeps the address it has loaded.
  await end('a', 'onError');
  expect(getAsked()).toBe('bc');
  // Pictures that come on show begin at once, also if they have failed before.
  await screen.rerender(draw({ shown: 'd' }));
  expect(getAsked()).toBe('bcd');
  await end('d', 'onError');
  // d has failed and is no longer on show, so it goes, while a gets a second try. b has loaded and
  // c is still loading, which gives "abc".
  await screen.rerender(draw({ shown: 'a' }));
  expect(getAsked()).toBe('abc');
  await screen.rerender(draw({ shown: 'd' }));
  expect(getAsked()).toBe('abcd');
});

test.each<[string, () => Promise<void>]>([
  [
    'another address for a while',
    async () => {
      await end('b', 'onLoad');
      // With `undefined` the default host applies again, so b returns to the address it had loaded
      // before. The change in between has cleared that result, and b must be able to ask anew.
      for (const host of ['https://wide/', undefined]) {
        await screen.rerender(draw({ host, isCovered: true, shown: 'a' }));
      }
    },
  ],
  [
    'no address for a while',
    async () => {
      // An empty host leaves the address empty, and a picture without an address counts as due.
      // That must not carry over once it has an address again.
      await screen.rerender(draw({ host: '', shown: 'a' }));
      await screen.rerender(draw({ isCovered: true, shown: 'a' }));
    },
  ],
  [
    'loaded just as it was given up',
    async () => {
      await screen.rerender(draw({ isCovered: true, shown: 'a' }));
      // Covering the page has taken b's address away, so it is found by its position. Its load
      // event still arrives, after the queue has given it up.
      await act(async () => findPictures()[1]?.props.onLoad({ currentTarget: { style: {} } }));
    },
  ],
])('a picture that had %s under another screen is asked for when it comes on show', async (_what, happen) => {
  await render(draw({ shown: 'a' }));
  await end('a', 'onLoad');
  expect(getAsked()).toBe('ab');
  await happen();
  await screen.rerender(draw({ shown: 'b' }));
  expect(getAsked()).toContain('b');
});

test('under another screen the pictures of a page load in their turn, and those beside it are given up', async () => {
  // The outer part is covered, so a, on show within it, is "next", and the pictures beside it are
  // "never".
  await render(draw({ isCovered: true, shown: 'a' }));
  await rest();
  expect(getAsked()).toBe('a');
  await end('a', 'onLoad');
  expect(getAsked()).toBe('a');
  // b does not finish here, so it stays first in line: uncovering asks for it, covering takes its
  // address away, and uncovering asks once more. c has to wait throughout.
  for (const isCovered of [false, true, false]) {
    await screen.rerender(draw({ isCovered, shown: 'a' }));
    await rest();
    expect(getAsked()).toBe(isCovered ? 'a' : 'ab');
  }
});

test('pictures beside the page that failed load one by one when the connection is back', async () => {
  await render(draw({ shown: 'b' }));
  await end('b', 'onLoad');
  for (const name of 'acd') await end(name, 'onError');
  expect(getAsked()).toBe('b');
  // Goes offline first, since the manager tells its listeners only about a change.
  for (const isOnline of [false, true]) await act(async () => onlineManager.setOnline(isOnline));
  for (const [name, asked] of [
    ['a', 'ab'],
    ['c', 'abc'],
    ['d', 'abcd'],
  ] as const) {
    // The failed pictures wait again at once, but the first of them begins only when the timer has
    // run.
    await rest();
    expect(getAsked()).toBe(asked);
    await end(name, 'onLoad');
  }
});

test('a film that plays before its page is on show keeps no picture waiting', async () => {
  const drawFilm = (isOnShow: boolean) => (
    <>
      <InTurn isOnShow={isOnShow}>
        <Video source={{ uri: 'https://film' }} />
      </InTurn>
      {draw({ shown: isOnShow ? '' : 'a' })}
    </>
  );
  await render(drawFilm(false));
  // The film has loaded while it was merely "next". It keeps its due address, so coming on show
  // does not put it back among the pending pictures, where it would hold up b.
  await act(async () =>
    screen.UNSAFE_getByType('video' as never).props.onLoadedMetadata({ currentTarget: {} }),
  );
  await end('a', 'onLoad');
  await screen.rerender(drawFilm(true));
  await rest();
  expect(getAsked()).toBe('ab');
});

test('the first picture of a film that had failed is asked for again when the film comes on show', async () => {
  const film = <Video paused source={{ uri: 'https://film' }} />;
  const getFilm = () => screen.UNSAFE_getByType('video' as never).props;
  await render(<InTurn isOnShow>{film}</InTurn>);
  await act(async () => getFilm().onError({ currentTarget: {} }));
  // The browser asks only for an address that is new to it.
  for (const isOnShow of [false, true]) {
    // While on show, a failed film stays due and keeps its address. Leaving removes it, so coming
    // back sets it afresh.
    await screen.rerender(<InTurn isOnShow={isOnShow}>{film}</InTurn>);
    expect(getFilm().src).toBe(isOnShow ? 'https://film' : undefined);
  }
});

const noteDraw = jest.fn();

function LoadedPicture() {
  const picture = usePictureTurn('https://a');
  // Without dependencies this runs after each draw, so `noteDraw` counts the draws.
  useEffect(() => {
    noteDraw();
    picture.end('loaded');
  });
  return null;
}

test('a picture that has loaded is not drawn anew when another screen covers it, or leaves it', async () => {
  const picture = <LoadedPicture />;
  await render(<InTurn isOnShow>{picture}</InTurn>);
  // The same element is passed each time, so only a changed context value or a changed `isDue`
  // could draw it again.
  for (const isOnShow of [false, true]) await screen.rerender(<InTurn isOnShow={isOnShow}>{picture}</InTurn>);
  expect(noteDraw).toHaveBeenCalledTimes(1);
});
