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

/** Half of a small phone's window is too little for large texts. */
const asHighAsContent = { height: 'auto', minHeight: '50%' } as const;

/** The kit's sheet on the theme's ground, in a window where the app's gestures and insets work. */
export function ModalHalfScreen({ contentContainerStyle, ...props }: Props) {
  const { systemBackgroundPrimary: backgroundColor } = usePalette();
  return (
    <HalfScreenSheet
      {...props}
      contentContainerStyle={[{ backgroundColor }, !props.height && asHighAsContent, contentContainerStyle]}
      Window={Modal}
    />
  );
}
