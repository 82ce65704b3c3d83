import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DevMenu } from './DevMenu';

test('a build without the menu draws what it wraps and nothing else', async () => {
  const label = 'Shop';
  await render(
    <DevMenu>
      <Text>{label}</Text>
    </DevMenu>,
  );
  expect(screen.toJSON()).toMatchObject({ type: 'Text', children: [label] });
});
