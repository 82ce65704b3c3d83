/*
 * Shows the switch in four variants side by side, coloured from the palette of the preview's
 * current background.
 */
import { View } from 'react-native';
import { useBackground } from './previews/background';
import { ComponentPreview, Sample } from './previews/ComponentPreview';
import { ToggleButton } from './ToggleButton';

export default () => (
  <ComponentPreview name="ToggleButton">
    <Toggles />
  </ComponentPreview>
);

/**
 * A component of its own, so that the hook runs below `ComponentPreview` in the tree and not
 * beside it.
 */
function Toggles() {
  const { palette } = useBackground();
  // Takes the place of the switch's default active colour, which comes from the fixed palette.
  const styleProps = { containerActiveColor: palette.primary };
  return (
    <Sample name="Off, on, disabled, and with a custom width">
      <View style={{ flexDirection: 'row', gap: 24 }}>
        <ToggleButton accessibilityLabel="Newsletter" {...styleProps} />
        <ToggleButton accessibilityLabel="Newsletter" state {...styleProps} />
        <ToggleButton accessibilityLabel="Newsletter" disabled state {...styleProps} />
        <ToggleButton accessibilityLabel="Newsletter" containerStyle={{ width: 88 }} state {...styleProps} />
      </View>
    </Sample>
  );
}
