import { act, renderHook } from '@testing-library/react-native';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { useUndoItems } from './useUndoItems';

const tote = { id: 'line', productId: 'tote' } as CorlaCartItem;

test('a restored line that is removed again no longer receives the focus', async () => {
  const { result } = await renderHook(useUndoItems);
  await act(() => result.current.addUndoItem(tote));
  await act(() => result.current.markRestored(tote));
  expect(result.current).toMatchObject({ restoredProductId: 'tote', undoItems: [] });
  await act(() => result.current.addUndoItem(tote));
  expect(result.current).toMatchObject({ restoredProductId: undefined, undoItems: [tote] });
});
