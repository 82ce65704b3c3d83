import {
  HalfScreenSheet,
  type ModalHalfScreenProps,
} from '@offered/framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
import type { StyleProp, ViewStyle } from 'react-native';
import { Modal } from '@/components/ui/Modal';
import { usePalette } from '@/theme/styles';

type Props = ModalHalfScreenProps & {
  accessibilityLabel: string;
  /** Applied last, so it can override the sheet's height and position. */
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Large text needs more than half of a small phone's window. */
const contentHeight = { height: 'auto', minHeight: '50%' } as const;

/** The UI kit's sheet with the theme's background, inside the app's `Modal`. */
export function ModalHalfScreen({ contentContainerStyle, ...props }: Props) {
  const { systemBackgroundPrimary: backgroundColor } = usePalette();
  return (
    <HalfScreenSheet
      {...props}
      contentContainerStyle={[{ backgroundColor }, !props.height && contentHeight, contentContainerStyle]}
      ModalComponent={Modal}
    />
  );
}
