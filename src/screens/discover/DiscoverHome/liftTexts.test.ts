import { liftTexts } from './liftTexts';

const text = { private_type: 'Text', text: 'Linen' };
const button = { private_type: 'CTA', text: 'Read the story' };
const picture = (verticalDistanceFromEdge: unknown, more = {}) => ({
  private_type: 'ImageWithOverlay',
  textOverlay: { enabled: true, options: { verticalDistanceFromEdge, ...more } },
});

const lift = (containers: unknown, private_type = 'StackableCard') =>
  liftTexts([{ id: '1', private_type, containers }], 50)[0]?.containers;

test('texts on a picture at the foot of a page are lifted, and the picture stays at the edge', () => {
  const written = { bottomContainer: { private_blocks: [picture(10), picture(10)] } };
  expect(lift(written)).toEqual({
    backgroundContainer: { progressBarContainerStyle: { bottom: 50 } },
    bottomContainer: { private_blocks: [picture(10), picture(10, { coveredHeight: 50 })] },
  });
  expect(written.bottomContainer.private_blocks).toEqual([picture(10), picture(10)]);
});

test.each([[[text, button]], [[picture(10), button]], [[picture(undefined)]], ['none']])(
  'a page that ends with %j is lifted as a whole',
  (private_blocks) => {
    const bottomContainer = { private_blocks };
    expect(lift({ backgroundContainer: { style: { paddingBottom: '8' } }, bottomContainer })).toMatchObject({
      backgroundContainer: { style: { paddingBottom: 58 } },
      bottomContainer,
    });
  },
);

test('the strip of a film is lifted, wherever it lies', () => {
  const backgroundContainer = { progressBarContainerStyle: { bottom: 8, opacity: 0.5 } };
  expect(lift({ backgroundContainer })).toMatchObject({
    backgroundContainer: { progressBarContainerStyle: { bottom: 58, opacity: 0.5 } },
  });
});

test('any other post stays as it is', () => {
  const containers = { bottomContainer: { private_blocks: [picture(10)] } };
  expect(lift(containers, 'Card')).toBe(containers);
  expect(lift(undefined)).toBeUndefined();
});
