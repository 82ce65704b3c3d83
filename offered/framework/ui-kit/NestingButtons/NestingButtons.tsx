import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ButtonSheet, type ButtonSheetProps } from './ButtonSheet';

type Props = ButtonSheetProps & {
  buttonsProps: readonly ButtonProps[];
  /** The maximum number of buttons that are rendered inline. */
  maxCount?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Renders a few buttons inline. If there are more, a single button opens a sheet with all of them. */
export function NestingButtons({ buttonsProps, containerStyle, maxCount = 3, ...sheetProps }: Props) {
  const buttons = buttonsProps.map((button, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: buttons are identified by their position.
    <Button key={index} {...button} style={[styles.button, button.style]} />
  ));
  return (
    <View style={containerStyle}>
      {buttons.length > maxCount ? <ButtonSheet {...sheetProps}>{buttons}</ButtonSheet> : buttons}
    </View>
  );
}

const styles = StyleSheet.create({ button: { margin: 5 } });
