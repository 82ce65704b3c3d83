import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TabbedContainer } from './TabbedContainer';

const tabs = ['Details', 'Care', 'Delivery'].map((name) => ({
  activeTab: <Text>{`[${name}]`}</Text>,
  renderContent: () => <Text>{`About ${name}`}</Text>,
  tab: <Text>{name}</Text>,
}));

test('a pressed tab shows its content, and every press is reported', async () => {
  const onTabSwitch = jest.fn();
  await render(<TabbedContainer initialIndex={2} onTabSwitch={onTabSwitch} tabs={tabs} />);
  expect(screen.root).toHaveTextContent('DetailsCare[Delivery]About Delivery');
  await userEvent.press(screen.getByRole('tab', { name: '[Delivery]' }));
  await userEvent.press(screen.getByRole('tab', { name: 'Care' }));
  expect(onTabSwitch.mock.calls).toEqual([[2], [1]]);
  expect(screen.root).toHaveTextContent('Details[Care]DeliveryAbout Care');
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('[Care]');

  await screen.rerender(<TabbedContainer tabs={tabs.slice(0, 1)} />);
  expect(screen.root).toHaveTextContent('Details');
});
