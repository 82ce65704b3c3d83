import { raiseAboveTabBar } from './raiseAboveTabBar';

const text = { private_type: 'Text', text: 'Linen' };
const button = { private_type: 'CTA', text: 'Read the story' };
const image = (verticalDistanceFromEdge: unknown, otherOptions = {}) => ({
  private_type: 'ImageWithOverlay',
  textOverlay: { enabled: true, options: { verticalDistanceFromEdge, ...otherOptions } },
});

const raise = (containers: unknown, private_type = 'StackableCard') =>
  raiseAboveTabBar([{ id: '1', private_type, containers }], 50)[0]?.containers;

test('text on an image at the bottom of a page is raised, and the image stays at the edge', () => {
  const original = { bottomContainer: { private_blocks: [image(10), image(10)] } };
  expect(raise(original)).toEqual({
    backgroundContainer: { progressBarContainerStyle: { bottom: 50 } },
    bottomContainer: { private_blocks: [image(10), image(10, { coveredHeight: 50 })] },
  });
  expect(original.bottomContainer.private_blocks).toEqual([image(10), image(10)]);
});

test.each([[[text, button]], [[image(10), button]], [[image(undefined)]], ['none']])(
  'a page that ends with %j is raised as a whole',
  (private_blocks) => {
    const bottomContainer = { private_blocks };
    expect(raise({ backgroundContainer: { style: { paddingBottom: '8' } }, bottomContainer })).toMatchObject({
      backgroundContainer: { style: { paddingBottom: 58 } },
      bottomContainer,
    });
  },
);

test('the progress bar of a video is raised from any position', () => {
  const backgroundContainer = { progressBarContainerStyle: { bottom: 8, opacity: 0.5 } };
  expect(raise({ backgroundContainer })).toMatchObject({
    backgroundContainer: { progressBarContainerStyle: { bottom: 58, opacity: 0.5 } },
  });
});

test('any other post stays unchanged', () => {
  const containers = { bottomContainer: { private_blocks: [image(10)] } };
  expect(raise(containers, 'Card')).toBe(containers);
  expect(raise(undefined)).toBeUndefined();
});
