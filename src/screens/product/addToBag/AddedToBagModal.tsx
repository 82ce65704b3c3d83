import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider/Divider';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Sheet } from '@/components/ui/Sheet/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { getTabRoute } from '@/navigation/routes';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { BagIcon } from '@/screens/product/icons/BagIcon';
import { getCartCount } from '@/state/selectors/cart';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { BagTotals } from './BagTotals';
import { PDPMiniBagProduct } from './PDPMiniBagProduct';

type Props = {
  modalOpen: boolean;
  product: CorlaProduct;
  /** The added variant. */
  variantId: string;
  closeModal: () => Promise<void>;
};

const AUTO_CLOSE_MS = 5 * ONE_SECOND_IN_MS;

/** Confirms that a product is in the bag. Closes automatically, and uses the light theme even on dark screens. */
export function AddedToBagModal(props: Props) {
  const close = () => attempt(props.closeModal);
  const autoClose = useEffectEvent(close);
  useEffect(() => {
    if (!props.modalOpen) return;
    const timer = setTimeout(() => void autoClose(), AUTO_CLOSE_MS);
    return () => clearTimeout(timer);
  }, [props.modalOpen]);
  return (
    <ThemeProvider themeName="light">
      <Sheet isOpen={props.modalOpen} onClose={close} title={i18n.string(keys.pdp.itemAddedToYourBag)}>
        <Content {...props} />
      </Sheet>
    </ThemeProvider>
  );
}

function Content({ closeModal, product, variantId }: Props) {
  const { styles } = useStyles(stylesFactory);
  const screen = getTabRoute(useRoute().name)?.screen;
  const { push } = useNavigator();
  const count = useSelector(getCartCount) ?? 0;
  const isBagScreen = screen === 'Cart' || screen === 'CartHome';
  const goToBag = () => {
    void attempt(closeModal);
    if (!isBagScreen) push('/shop/cart');
  };
  return (
    <>
      <ModalHeader onClose={() => attempt(closeModal)} title={i18n.string(keys.pdp.itemAddedToYourBag)} />
      <View style={styles.content}>
        <Divider />
        {product.variants && (
          // With large text, the product shrinks in favor of the totals and the link to the bag.
          <ScrollView style={styles.product}>
            <PDPMiniBagProduct imageUrl={product.images[0]?.uri} product={product} variantId={variantId} />
          </ScrollView>
        )}
        <Divider />
        <BagTotals onLeave={() => attempt(closeModal)} />
        <CTAButton handleOnPress={goToBag}>
          <BagIcon />
          <Text letterSpacingPercentage={0.2} style={styles.button} type="proxima-medium-2xs">
            {`${i18n.string(keys.pdp.viewBag)} (${count})`}
          </Text>
        </CTAButton>
      </View>
    </>
  );
}

const stylesFactory = createStyles(({ textButtonLabelPrimary }) => ({
  content: { flexShrink: 1, gap: 18, paddingBottom: 20, paddingHorizontal: 20 },
  product: { flexGrow: 0, flexShrink: 1 },
  button: { color: textButtonLabelPrimary, marginLeft: 10 },
}));
