import '@tests/phone/renderer';
import { layOut, listAnnounced, moveFinger, renderOnPhone } from '@tests/phone/renderer';
import { SerializableText } from './primitives/SerializableText';
import { SerializableView } from './primitives/SerializableView';
import { TabContainer, TabTrigger, TabView, TabZone } from './tabs';

test('a screen reader finds only the visible tab, regardless of its position in the container', () => {
  const render = (hasFirstTab: boolean) => (
    <TabZone numberOfTabs={2}>
      <TabTrigger tabID={2}>
        <SerializableText text="Second" />
      </TabTrigger>
      <TabContainer>
        {hasFirstTab && (
          <TabView>
            <SerializableText text="Cotton cools" />
          </TabView>
        )}
        <TabView>
          <SerializableText text="Linen breathes" />
        </TabView>
        <SerializableView style={{ paddingLeft: 8 }}>
          <TabView>
            <SerializableText text="Wool warms" />
          </TabView>
        </SerializableView>
      </TabContainer>
    </TabZone>
  );
  renderOnPhone(render(false));
  layOut();
  expect(listAnnounced()).toEqual(['Second', 'Linen breathes']);
  moveFinger('Second', [0, 0]);
  expect(listAnnounced()).toEqual(['Second', 'Wool warms']);
  renderOnPhone(render(true));
  expect(listAnnounced()).toEqual(['Second', 'Linen breathes']);
});
