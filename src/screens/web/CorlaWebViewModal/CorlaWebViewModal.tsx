import { View } from 'react-native';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import {
  CorlaWebViewComponent,
  type CorlaWebViewProps,
} from '@/screens/web/CorlaWebView/CorlaWebViewComponent';
import { createStyles, useStyles } from '@/theme/styles';

/** One of the retailer's web pages as a modal. Closing it rejects, without a reason. */
export const CorlaWebViewModal = makeModal(
  ({ reject, resolve: _resolve, ...page }: ModalControls & CorlaWebViewProps) => {
    const { styles } = useStyles(stylesFactory);
    return (
      <View style={styles.panel}>
        <ModalHeader onClose={() => reject()} />
        <CorlaWebViewComponent {...page} isInModal />
      </View>
    );
  },
);

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  panel: { backgroundColor: systemBackgroundPrimary, flex: 1 },
}));
