import { images } from '@offered/framework/ui-kit/images/images';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

export type CloseButtonProps = {
  closeIcon?: ImageSourcePropType;
  closeButtonStyle?: StyleProp<ViewStyle>;
  closeButtonImageStyle?: StyleProp<ImageStyle>;
};

type Props = CloseButtonProps & { onClose: () => void };

/** The button at the right end of a header that closes the filters. */
export const CloseButton = ({
  closeButtonImageStyle,
  closeButtonStyle,
  closeIcon = images.clear,
  onClose,
}: Props) => (
  <Pressable
    accessibilityLabel={kitI18n.string(translationKeys.tarvik.filterListDefaults.done)}
    accessibilityRole="button"
    onPress={() => onClose()}
    style={[styles.button, closeButtonStyle]}
  >
    <Image source={closeIcon} style={[styles.icon, closeButtonImageStyle]} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    bottom: 0,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: 50,
  },
  icon: { height: 16, width: 16 },
});
