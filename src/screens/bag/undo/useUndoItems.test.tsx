import { act, renderHook } from '@testing-library/react-native';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { useUndoItems } from './useUndoItems';

const tote = { id: 'line', productId: 'tote' } as CorlaCartItem;

test('a line that was put back does not take the focus after it was removed again', async () => {
  const { result } = await renderHook(useUndoItems);
  await act(() => result.current.offerUndo(tote));
  await act(() => result.current.noteReturn(tote));
  expect(result.current).toMatchObject({ returnedId: 'tote', undoItems: [] });
  await act(() => result.current.offerUndo(tote));
  expect(result.current).toMatchObject({ returnedId: undefined, undoItems: [tote] });
});
