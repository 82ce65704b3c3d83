import '@tests/phone/renderer';
import { layOut, listAnnounced, renderOnPhone } from '@tests/phone/renderer';
import { act, type PropsWithChildren } from 'react';
import { Text, View } from 'react-native';
import { Sheet } from './Sheet';

/** Replaces the modal, which would open another window. */
function mockModal({ children }: PropsWithChildren) {
  return <View style={{ height: 800 }}>{children}</View>;
}
jest.mock('@/components/ui/Modal', () => ({ Modal: mockModal }));

test('a sheet is read before the area that closes it', async () => {
  renderOnPhone(
    <Sheet isOpen onClose={() => {}} title="Filter">
      <Text>Sort by</Text>
      <Text>Price</Text>
    </Sheet>,
  );
  layOut();
  await act(() => new Promise(requestAnimationFrame));
  expect(listAnnounced()).toEqual(['Sort by', 'Price', 'Close Button']);
});
