import { View } from 'react-native';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { createStyles, useStyles } from '@/theme/styles';
import { OfferComponent } from './OfferComponent';

/** An offer as a modal. */
export const OfferModal = makeModal(({ offer, resolve }: ModalControls & { offer: CustomerOffer }) => {
  const { styles } = useStyles(stylesFactory);
  return (
    <View style={styles.panel}>
      <OfferComponent accept={() => resolve()} dismiss={() => resolve()} offer={offer} />
    </View>
  );
});

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  panel: { backgroundColor: systemBackgroundPrimary, flex: 1 },
}));
