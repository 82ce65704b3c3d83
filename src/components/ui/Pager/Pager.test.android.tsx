import '@tests/phone/renderer';
import { Pressable } from '@platform/controls/pressable';
import { listFocusable, renderOnPhone } from '@tests/phone/renderer';
import { Animated } from 'react-native';
import { Pager } from './Pager';

const position = new Animated.Value(0);

async function showPage(index: number): Promise<void> {
  renderOnPhone(
    <Pager
      data={[{ id: 'Front' }, { id: 'Back' }]}
      height={100}
      index={index}
      position={position}
      renderItem={({ item }) => <Pressable accessibilityLabel={item.id} />}
      width={100}
    />,
  );
  await new Promise(requestAnimationFrame);
}

test('a keyboard can focus only the visible page', async () => {
  await showPage(0);
  expect(listFocusable()).toEqual(['Front']);
  await showPage(1);
  expect(listFocusable()).toEqual(['Back']);
});
