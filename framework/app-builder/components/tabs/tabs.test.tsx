import { bind } from '@framework/app-builder/dql/text/bind';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SerializableText } from '../primitives/SerializableText';
import { getStyles } from '../testing/getStyles';
import { TabContainer } from './TabContainer';
import { TabTrigger } from './TabTrigger';
import { TabView } from './TabView';
import { TabZone } from './TabZone';

test('a press on a trigger moves its tab into the frame', async () => {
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
  const layout = { height: 100, width: 300 };
  fireEvent(screen.getByLabelText('window'), 'layout', { nativeEvent: { layout } });
  fireEvent.press(screen.getByText('2 of 1'));
  expect(screen.getByText('2 of 2')).toBeOnTheScreen();
  expect(getStyles().slice(-3, -1)).toMatchObject([{ right: 300, width: 600 }, { width: 300 }]);
  fireEvent.press(screen.getByText('first'));
  expect(getStyles().at(-3)).toMatchObject({ right: 0 });
});

test('a screen reader learns which tab is selected, and finds nothing of the other tabs', async () => {
  await render(
    <TabZone numberOfTabs={2}>
      <TabTrigger accessibilityLabel="Linen" {...{ tabID: '1' as never }} />
      <TabTrigger accessibilityLabel="Wool" tabID={2} />
      <TabContainer accessibilityLabel="window">
        <TabView accessibilityLabel="of linen">
          <SerializableText text="Linen breathes" />
        </TabView>
        <TabView accessibilityLabel="of wool">
          <SerializableText text="Wool warms" />
        </TabView>
      </TabContainer>
    </TabZone>,
  );
  for (const [name, x] of [
    ['window', 0],
    ['of linen', 0],
    ['of wool', 300],
  ] as const) {
    const layout = { height: 100, width: 300, x };
    fireEvent(screen.getByLabelText(name), 'layout', { nativeEvent: { layout } });
  }
  expect(screen.getByRole('button', { name: 'Linen' })).toBeSelected();
  fireEvent.press(screen.getByRole('button', { name: 'Wool' }));
  expect(screen.getByRole('button', { name: 'Wool' })).toBeSelected();
  expect(screen.getByText('Wool warms')).toBeOnTheScreen();
  expect(screen.queryByText('Linen breathes')).toBeNull();
});
