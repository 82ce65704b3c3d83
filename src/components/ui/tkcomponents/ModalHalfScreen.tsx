import {
  HalfScreenSheet,
  type ModalHalfScreenProps,
} from '@framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
import type { StyleProp, ViewStyle } from 'react-native';
import { Modal } from '@/components/ui/Modal/Modal';
import { usePalette } from '@/components/ui/Text/usePalette';

type Props = ModalHalfScreenProps & {
  /** Laid last over the sheet, so it may also change its height and place. */
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** The kit's sheet on the theme's ground, in a window where the app's gestures and insets work. */
export function ModalHalfScreen({ contentContainerStyle, ...props }: Props) {
  const { systemBackgroundPrimary: backgroundColor } = usePalette();
  return (
    <HalfScreenSheet
      {...props}
      contentContainerStyle={[{ backgroundColor }, contentContainerStyle]}
      Window={Modal}
    />
  );
}
