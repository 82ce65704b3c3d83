import { render, screen } from '@testing-library/react-native';
import { RecyclingList } from './RecyclingList';

const drawNothing = () => null;

test('a drag reads no further page while the list has not drawn the last one', async () => {
  const readNext = jest.fn(async () => undefined);
  const draw = (...items: string[]) => (
    <RecyclingList getKey={(item) => item} items={items} onNearEnd={readNext} renderItem={drawNothing} />
  );
  const drag = async () => {
    const [list] = screen.root.findAll(({ props }) => props.onEndReached);
    const { onEndReached, onTouchMove } = list?.props ?? {};
    onTouchMove();
    onEndReached();
    // The page comes at once.
    await Promise.resolve();
    onTouchMove();
  };
  await render(draw('Linen'));
  await drag();
  await drag();
  expect(readNext).toHaveBeenCalledTimes(1);
  await screen.rerender(draw('Linen', 'Denim'));
  await drag();
  expect(readNext).toHaveBeenCalledTimes(2);
});
