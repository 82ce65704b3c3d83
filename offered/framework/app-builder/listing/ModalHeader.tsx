import { images } from '@offered/framework/ui-kit/images/images';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { Image, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ProductIndexStyles } from './ProductIndexStyles';

type Props = {
  title: string;
  onClose: () => void;
  /** Shows a cross on the right instead of the word "Cancel" on the left. */
  hasIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  closeStyle?: StyleProp<ViewStyle>;
};

/** The header of a modal, with its title and close button. */
export function ModalHeader({ closeStyle, hasIcon = false, onClose, style, title, titleStyle }: Props) {
  const cancel = kitI18n.string(translationKeys.tarvik.productIndex.cancel);
  return (
    <View style={[ProductIndexStyles.modalHeader, style]}>
      <Text accessibilityRole="header" style={[ProductIndexStyles.modalHeaderText, titleStyle]}>
        {title}
      </Text>
      <Pressable
        accessibilityLabel={cancel}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={onClose}
        style={hasIcon ? styles.icon : [ProductIndexStyles.modalHeaderClose, closeStyle]}
      >
        {hasIcon ? (
          <Image source={images.close} />
        ) : (
          <Text style={ProductIndexStyles.modalHeaderCloseText}>{cancel}</Text>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  icon: {
    alignItems: 'center',
    bottom: 0,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: 60,
  },
});
