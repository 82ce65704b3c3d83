import { liftTexts } from './liftTexts';

const pageOf = (verticalDistanceFromEdge: unknown, private_type = 'StackableCard') => {
  const first = { textOverlay: { enabled: true, options: { verticalDistanceFromEdge } } };
  return {
    id: '1',
    private_type,
    containers: { topContainer: {}, bottomContainer: { private_blocks: [first, first] } },
  };
};

test('only the first text at the foot of a page is lifted, in a copy', () => {
  const page = pageOf(10);
  const [lifted] = liftTexts([page], 50);
  expect(lifted).toMatchObject({
    containers: {
      bottomContainer: {
        private_blocks: [
          { textOverlay: { enabled: true, options: { verticalDistanceFromEdge: 60 } } },
          { textOverlay: { options: { verticalDistanceFromEdge: 10 } } },
        ],
      },
    },
  });
  expect(page).toEqual(pageOf(10));
});

test.each([
  [undefined, { bottom: 50 }],
  [
    { bottom: 8, opacity: 0.5 },
    { bottom: 58, opacity: 0.5 },
  ],
])('the strip of a film with the style %j is lifted, too', (progressBarContainerStyle, lifted) => {
  const containers = { backgroundContainer: { progressBarContainerStyle } };
  expect(liftTexts([{ id: '1', private_type: 'StackableCard', containers }], 50)).toMatchObject([
    { containers: { backgroundContainer: { progressBarContainerStyle: lifted } } },
  ]);
});

test.each([
  pageOf('10'),
  pageOf(undefined),
  pageOf(10, 'Card'),
  { id: '1', private_type: 'StackableCard' },
  { id: '1', private_type: 'StackableCard', containers: { bottomContainer: 'none' } },
])('any other post stays as it is: %j', (post) => {
  expect(liftTexts([post], 50)).toEqual([post]);
});
