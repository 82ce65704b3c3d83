import { CachedImage } from '@platform/media/cachedImage';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { InTurn, usePictureTurn } from './pictureTurns';

jest.useFakeTimers();

type Place = { isCovered?: boolean; shown: string };

/** Four pages, of which one is on show, each with its picture. */
const draw = ({ isCovered = false, shown }: Place) => (
  <InTurn isOnShow={!isCovered}>
    {[...'abcd'].map((name) => (
      <InTurn isOnShow={name === shown} key={name}>
        <CachedImage source={{ uri: `https://${name}` }} />
      </InTurn>
    ))}
  </InTurn>
);

const findPictures = () => screen.UNSAFE_getAllByType('img' as never);
const getAsked = () =>
  findPictures()
    .map(({ props }) => props.src?.at(-1))
    .join('');
const rest = () => act(() => jest.advanceTimersByTimeAsync(1000));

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
  await end('a', 'onError');
  expect(getAsked()).toBe('abc');
  // Pictures that come on show begin at once.
  await screen.rerender(draw({ shown: 'd' }));
  expect(getAsked()).toBe('abcd');
});

test('under another screen the pictures of a page load in their turn, and those beside it are given up', async () => {
  await render(draw({ isCovered: true, shown: 'a' }));
  await rest();
  expect(getAsked()).toBe('a');
  await end('a', 'onLoad');
  expect(getAsked()).toBe('a');
  for (const isCovered of [false, true, false]) {
    await screen.rerender(draw({ isCovered, shown: 'a' }));
    await rest();
    expect(getAsked()).toBe(isCovered ? 'a' : 'ab');
  }
});

const noteDraw = jest.fn();

function LoadedPicture() {
  const picture = usePictureTurn('https://a');
  useEffect(() => {
    noteDraw();
    picture.end();
  });
  return null;
}

test('a picture that has loaded is not drawn anew when another screen covers it, or leaves it', async () => {
  const picture = <LoadedPicture />;
  await render(<InTurn isOnShow>{picture}</InTurn>);
  for (const isOnShow of [false, true]) await screen.rerender(<InTurn isOnShow={isOnShow}>{picture}</InTurn>);
  expect(noteDraw).toHaveBeenCalledTimes(1);
});
