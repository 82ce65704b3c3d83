import '@tests/phone/renderer';
import { listFocusable, renderOnPhone } from '@tests/phone/renderer';
import { View } from 'react-native';
import { Pressable } from './pressable';
import { useInertUnless } from './useInertUnless';

const Page = ({ isShown, name }: { isShown: boolean; name: string }) => (
  <View {...useInertUnless(isShown)}>
    <Pressable accessibilityLabel={name} />
  </View>
);

async function showPage(shown: string): Promise<void> {
  renderOnPhone(
    <View>
      {['Front', 'Back'].map((name) => (
        <Page isShown={name === shown} key={name} name={name} />
      ))}
    </View>,
  );
  await new Promise(requestAnimationFrame);
}

test('a keyboard can focus only the visible page', async () => {
  await showPage('Front');
  expect(listFocusable()).toEqual(['Front']);
  await showPage('Back');
  expect(listFocusable()).toEqual(['Back']);
});
