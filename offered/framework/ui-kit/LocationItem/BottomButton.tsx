import { Button } from '@offered/framework/ui-kit/Button/Button';
import {
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { style as styles } from './styles';

export type CallToAction = {
  buttonTitle?: string;
  onButtonPress?: (press: GestureResponderEvent) => void;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTitleStyle?: StyleProp<TextStyle>;
};

export function BottomButton({ buttonStyle, buttonTitle, buttonTitleStyle, onButtonPress }: CallToAction) {
  if (!onButtonPress) {
    console.warn('onButtonPress must be specified to display bottom button');
    return null;
  }
  if (!buttonTitle) {
    console.warn('buttonTitle is required for this format');
    return null;
  }
  return (
    <View style={styles.bottomSection}>
      <Button onPress={onButtonPress} style={buttonStyle} title={buttonTitle} titleStyle={buttonTitleStyle} />
    </View>
  );
}
