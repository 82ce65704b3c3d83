import { fireEvent, render, screen } from '@testing-library/react-native';
import { bind } from '../testing/bind';
import { SerializableText } from './primitives/SerializableText';
import { TabContainer, TabTrigger, TabView, TabZone } from './tabs';
import { getStyles } from './testing/getStyles';

test('a press on a trigger shows its tab', async () => {
  await render(
    <TabZone numberOfTabs={2}>
      <TabTrigger>
        <SerializableText text="first" />
      </TabTrigger>
      <TabTrigger tabID={2}>
        <SerializableText text={bind('{{ $this.tabID }} of {{ $parent[1].currentTab }}')} />
      </TabTrigger>
      <TabContainer accessibilityLabel="window">
        <TabView style={{ width: 7 }} />
      </TabContainer>
    </TabZone>,
  );
  // Without a width, every letter of the text would be on a separate line.
  expect(getStyles().slice(-3, -1)).toMatchObject([{ width: '200%' }, { width: '50%' }]);
  const layout = { height: 100, width: 300 };
  fireEvent(screen.getByLabelText('window'), 'layout', { nativeEvent: { layout } });
  fireEvent.press(screen.getByText('2 of 1'));
  expect(screen.getByText('2 of 2')).toBeOnTheScreen();
  expect(getStyles().slice(-3, -1)).toMatchObject([{ right: 300, width: 600 }, { width: 300 }]);
  fireEvent.press(screen.getByText('first'));
  expect(getStyles().at(-3)).toMatchObject({ right: 0 });
});

test('a tab has a width even if the number of tabs is invalid', async () => {
  await render(
    <TabZone numberOfTabs={bind('{{ $(Nothing).count }}') as never}>
      <TabContainer>
        <TabView />
      </TabContainer>
    </TabZone>,
  );
  expect(getStyles().slice(-3, -1)).toMatchObject([{ width: '100%' }, { width: '100%' }]);
});

test('a screen reader announces which tab is selected', async () => {
  await render(
    <TabZone numberOfTabs={2}>
      <TabTrigger accessibilityLabel="Linen" {...{ tabID: '1' as never }} />
      <TabTrigger accessibilityLabel="Wool" tabID={2} />
    </TabZone>,
  );
  expect(screen.getByRole('button', { name: 'Linen' })).toBeSelected();
  fireEvent.press(screen.getByRole('button', { name: 'Wool' }));
  expect(screen.getByRole('button', { name: 'Wool' })).toBeSelected();
});
