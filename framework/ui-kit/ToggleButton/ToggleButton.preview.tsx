/*
 * Lays out four switches in a row on a kit page, with the active colour taken from the
 * background's palette.
 */
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { View } from 'react-native';
import { ToggleButton } from './ToggleButton';

export default () => (
  <KitPage name="ToggleButton">
    <Toggles />
  </KitPage>
);

/**
 * The hook is called here, in a child of `KitPage`, and not in the page's own component.
 */
function Toggles() {
  const { palette } = useBackground();
  // Shared by all four, so that they differ in state and width alone.
  const look = { containerActiveColor: palette.primary };
  return (
    <Sample name="Off, on, disabled, and as wide as the layout has it">
      <View style={{ flexDirection: 'row', gap: 24 }}>
        <ToggleButton accessibilityLabel="Newsletter" {...look} />
        <ToggleButton accessibilityLabel="Newsletter" state {...look} />
        <ToggleButton accessibilityLabel="Newsletter" disabled state {...look} />
        <ToggleButton accessibilityLabel="Newsletter" containerStyle={{ width: 88 }} state {...look} />
      </View>
    </Sample>
  );
}
