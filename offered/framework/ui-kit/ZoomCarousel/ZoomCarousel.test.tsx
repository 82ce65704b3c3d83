import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, FlatList, Image, Text } from 'react-native';
import { WINDOW } from './layout';
import { ZoomCarousel, type ZoomCarouselProps } from './ZoomCarousel';

const images = ['red', 'green', 'blue'].map((background) => ({ src: sampleImage(background) }));

const renderImage: ZoomCarouselProps['renderImage'] = (_image, index, references, width, height) => {
  references[index] = { measureInWindow: (callback) => callback(0, 100, width, height) };
  return <Text>Picture {index + 1}</Text>;
};
const createUi = (props: ZoomCarouselProps) => (
  <ZoomCarousel
    images={images}
    renderImage={renderImage}
    renderPageIndicator={(index, count) => <Text>{`${index + 1} of ${count}`}</Text>}
    showArrow
    {...props}
  />
);

const advanceTime = (time: number) => act(async () => void jest.advanceTimersByTime(time));
const press = (name: string) =>
  act(async () => void fireEvent.press(screen.getAllByRole('button', { name }).at(-1) ?? screen.root));
/** Returns the page indicator's text in the carousel, and in the zoom while it is open. */
const getPageTexts = () => screen.getAllByText(/of \d/).map(({ props }) => props.children);

beforeEach(() => {
  jest.useFakeTimers();
  // In tests, the list reaches its target immediately.
  jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(({ offset }) => {
    fireEvent.scroll(screen.UNSAFE_getByType(FlatList), {
      nativeEvent: { contentOffset: { x: offset, y: 0 }, contentSize: { width: 3 * WINDOW.width } },
    });
  });
});
afterEach(() => jest.restoreAllMocks());

async function renderCarousel(props: ZoomCarouselProps = {}) {
  await render(createUi(props));
  await act(
    async () =>
      void fireEvent(screen.UNSAFE_getByType(FlatList), 'layout', {
        nativeEvent: { layout: { height: 100, width: WINDOW.width, x: 0, y: 0 } },
      }),
  );
}

test("opens the zoom from the carousel's image, and closes it onto the image that it showed last", async () => {
  await renderCarousel();
  expect(getPageTexts()).toEqual(['1 of 3']);
  await press('Toggle fullscreen');
  await advanceTime(1000);
  expect(getPageTexts()).toEqual(['1 of 3', '1 of 3']);
  expect(screen.queryByRole('button', { name: 'Previous' })).toBeNull();
  await press('Next');
  await press('Next');
  expect(getPageTexts()).toEqual(['3 of 3', '3 of 3']);
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull();
  await press('Close');
  await advanceTime(200);
  expect(getPageTexts()).toHaveLength(2);
  await advanceTime(100);
  expect(getPageTexts()).toEqual(['3 of 3']);
});

/** Drags the second image in the zoom with one finger. In a flick, the finger is still moving when it is lifted. */
async function drag(x: number, y: number, isFlick: boolean) {
  const [, , second = screen.root] = screen.UNSAFE_getAllByType(Image);
  const touch = (name: string, progress: number, timestamp: number) => {
    const touches = [{ identifier: '1', pageX: 300 + x * progress, pageY: 300 + y * progress }];
    return fireEvent(second, name, { nativeEvent: { timestamp, touches } });
  };
  await act(async () => {
    touch('responderStart', 0, 0);
    touch('responderMove', 0.4, 1000);
    touch('responderMove', 1, 1020);
    touch('responderRelease', 1, isFlick ? 1020 : 2000);
  });
  await advanceTime(1000);
}

test.each([
  ['far enough to the right', 81, 0, false, '1 of 3'],
  ['not far enough', 80, 0, false, '2 of 3'],
  ['far enough to the left', -81, 0, false, '3 of 3'],
  ['a little, but fast', -21, 0, true, '3 of 3'],
  ['far down', 0, 101, false, undefined],
  ['far up', 0, -101, false, undefined],
  ['not far enough down', 0, 100, false, '2 of 3'],
  ['a little down, but fast', 0, 21, true, undefined],
  ['a little up, but fast', 0, -50, true, '2 of 3'],
])('drags an image in the zoom %s', async (_name, x, y, isFlick, expected) => {
  await renderCarousel();
  await press('Show next');
  await press('Toggle fullscreen');
  await advanceTime(1000);
  await drag(x, y, isFlick);
  expect(getPageTexts()[1]).toBe(expected);
});

test('the back button closes the zoom at any time, and only once', async () => {
  await renderCarousel({ renderModalContent: () => <Text>Closer</Text> });
  const goBack = () => act(async () => void fireEvent(screen.getByText('Closer'), 'requestClose'));
  await press('Toggle fullscreen');
  expect(getPageTexts()).toEqual(['1 of 3']);
  await advanceTime(100);
  await goBack();
  await advanceTime(200);
  await goBack();
  await advanceTime(60);
  expect(screen.queryByText('Closer')).toBeNull();
  await press('Toggle fullscreen');
  await advanceTime(1000);
  expect(screen.getByText('Closer')).toBeOnTheScreen();
});

test('the zoom ignores swipes until it is open, and then follows the finger', async () => {
  await renderCarousel();
  await press('Toggle fullscreen');
  await advanceTime(100);
  await press('Next');
  await advanceTime(1000);
  expect(getPageTexts()).toEqual(['1 of 3', '1 of 3']);
  await press('Next');
  await drag(-81, 0, false);
  expect(getPageTexts()).toEqual(['3 of 3', '3 of 3']);
});

test("the zoom does not open if the page's image cannot be found", async () => {
  await renderCarousel({ renderImage: () => <Text>Coat</Text> });
  await press('Toggle fullscreen');
  await advanceTime(1000);
  expect(getPageTexts()).toEqual(['1 of 3']);
});

test('without images there are no buttons', async () => {
  await render(<ZoomCarousel showThumbnails />);
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('a thumbnail scrolls the carousel to its page', async () => {
  await renderCarousel({ showThumbnails: true });
  const name = 'Focus item in carousel';
  await press(name);
  expect(getPageTexts()).toEqual(['3 of 3']);
  expect(screen.getByRole('button', { selected: true })).toBe(screen.getAllByRole('button', { name })[2]);
});

test('fades in when the current image is replaced, but not on another page', async () => {
  const fade = jest.spyOn(Animated, 'timing');
  await renderCarousel();
  await press('Show next');
  expect(fade).toHaveBeenCalledTimes(1);
  await screen.rerender(createUi({ images: images.map((image) => ({ ...image })) }));
  expect(fade).toHaveBeenCalledTimes(1);
  await screen.rerender(createUi({ images: [images[0], images[2]].flatMap((image) => image ?? []) }));
  expect(fade).toHaveBeenCalledTimes(2);
});
