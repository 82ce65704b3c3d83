import { ContentManagementSystemProvider } from '@offered/framework/ui-kit/content-slots';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Shelf } from './Shelf';

class Provider extends ContentManagementSystemProvider {
  contentForSlot = async (...args: unknown[]) => ({
    instances: [{ Image: { path: 'https://example.com/coat.png' }, Title: args.slice(0, 3).join(' ') }],
  });
  contentForGroup = async () => undefined;
  identifiersForSlot = async () => null;
}

test('the content is between the banners of two slots', async () => {
  await render(
    <Shelf group="Home" identifier="coats" provider={new Provider({ environment: 1, propertyId: 1 })}>
      <Text accessibilityLabel="Coats">Coats</Text>
    </Shelf>,
  );
  await act(async () => {});
  expect(screen.getAllByLabelText(/./).map(({ props }) => props.accessibilityLabel)).toEqual([
    'Home Banner-Top coats',
    'Coats',
    'Home Banner-Bottom coats',
  ]);
});
