import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { TabbedContainer } from './TabbedContainer';

export default () => (
  <ComponentPreview name="TabbedContainer">
    <Sample name="The first tab selected">
      <Tabs names={['Details', 'Care', 'Delivery']} />
    </Sample>
    <Sample name="The second, with long names">
      <Tabs initialIndex={1} names={['お届けと返品について', 'Materials and How to Wash Them']} />
    </Sample>
  </ComponentPreview>
);

function Tabs({ initialIndex, names }: { initialIndex?: number; names: string[] }) {
  const { mutedColor, textColor, borderColor } = useBackground();
  const tab = {
    ...types.small,
    borderBottomWidth: 2,
    paddingHorizontal: 6,
    paddingVertical: 12,
    textAlign: 'center',
  } as const;
  return (
    <TabbedContainer
      initialIndex={initialIndex}
      tabContainerStyle={{ alignItems: 'flex-end' }}
      tabs={names.map((name) => ({
        activeTab: <Text style={[tab, { borderColor: textColor, color: textColor }]}>{name}</Text>,
        renderContent: () => <Text style={[types.small, { color: textColor, paddingTop: 12 }]}>{name}</Text>,
        tab: <Text style={[tab, { borderColor, color: mutedColor }]}>{name}</Text>,
      }))}
    />
  );
}
