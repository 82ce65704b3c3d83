import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { emitCheckoutEvent } from './checkoutEvents';

type Props = { address: string; onClose: () => void };

/** Shows the checkout's page in a frame. What the page would report by itself on a phone is reported by buttons. */
export default function CheckoutDialog({ address, onClose }: Props) {
  const close = () => {
    onClose();
    emitCheckoutEvent('close', undefined);
  };
  const complete = () =>
    emitCheckoutEvent('completed', {
      orderDetails: { id: 'browser-order', cart: { lines: [], price: {}, token: '' } },
    });
  const fail = () => {
    onClose();
    emitCheckoutEvent('error', {
      code: 'cart_expired',
      message: 'The cart has expired.',
      recoverable: false,
    });
  };
  return (
    <Modal animationType="slide" onRequestClose={close}>
      <View accessibilityLabel="Checkout" role="dialog" style={styles.sheet}>
        <View style={styles.bar}>
          <Text numberOfLines={1} style={styles.address}>
            {address}
          </Text>
          <Button label="Close" onPress={close} />
        </View>
        <iframe
          sandbox="allow-forms allow-scripts allow-same-origin"
          src={address}
          style={{ border: 0, flex: 1 }}
          title="Checkout"
        />
        <View style={styles.bar}>
          <Button label="Expire the cart" onPress={fail} />
          <Button isMain label="Complete the order" onPress={complete} />
        </View>
      </View>
    </Modal>
  );
}

type ButtonProps = { isMain?: boolean; label: string; onPress: () => void };

const Button = ({ isMain = false, label, onPress }: ButtonProps) => (
  <Pressable onPress={onPress} role="button" style={[styles.button, isMain && styles.mainButton]}>
    <Text style={[styles.label, isMain && styles.mainLabel]}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  sheet: { backgroundColor: '#fff', flex: 1 },
  bar: { alignItems: 'center', flexDirection: 'row', gap: 12, justifyContent: 'space-between', padding: 16 },
  address: { color: '#565555', flexShrink: 1, fontSize: 13 },
  button: { alignItems: 'center', borderColor: '#141414', borderWidth: 1, flexGrow: 1, padding: 12 },
  mainButton: { backgroundColor: '#141414' },
  label: { color: '#141414', fontSize: 13 },
  mainLabel: { color: '#fff' },
});
