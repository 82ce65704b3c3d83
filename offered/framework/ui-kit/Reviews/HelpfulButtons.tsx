import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { reviewItem as styles } from './styles';

const labelKeys = translationKeys.tarvik.reviews;

type Props = {
  onHelpful: () => void;
  onNotHelpful: () => void;
  buttonProps?: ButtonProps;
  buttonStyle?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
};

export const HelpfulButtons = ({ buttonProps, buttonStyle, onHelpful, onNotHelpful, rowStyle }: Props) => {
  const sharedProps = { hitSlop: 3, light: true, style: [styles.button, buttonStyle], ...buttonProps };
  return (
    <View style={[styles.row, { flexDirection: 'row' }, rowStyle]}>
      <Button {...sharedProps} onPress={onHelpful} title={kitI18n.string(labelKeys.helpful)} />
      <Button {...sharedProps} onPress={onNotHelpful} title={kitI18n.string(labelKeys.notHelpful)} />
    </View>
  );
};
