import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DevMenu } from './DevMenu';

test('a build without the developer menu renders only the children', async () => {
  const label = 'Shop';
  await render(
    <DevMenu>
      <Text>{label}</Text>
    </DevMenu>,
  );
  expect(screen.toJSON()).toMatchObject({ type: 'Text', children: [label] });
});
