import { ScrollView, StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { Sheet } from '@/components/ui/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { AddressLines } from './AddressLines';

type Props = { address: CorlaAddress; onClose: () => void; onRemove: () => void; visible: boolean };

/** Confirms before an address is deleted. */
export function RemoveAddressSheet({ address, onClose, onRemove, visible }: Props) {
  const { cancel, question, removeAddress } = keys.addressBookModal;
  return (
    <Sheet
      isOpen={visible}
      onClose={onClose}
      closeLabel="Close the modal!"
      slidesIn
      style={styles.sheet}
      title={i18n.string(removeAddress)}
    >
      <ModalHeader onClose={onClose} title={i18n.string(removeAddress)} />
      {/* Scrolls on small phones with large text. */}
      <ScrollView contentContainerStyle={styles.content}>
        <Text>{i18n.string(question)}</Text>
        <View style={styles.address}>
          <AddressLines address={address} />
        </View>
        <CTAButton handleOnPress={onRemove} text={i18n.string(removeAddress)} />
        <CTAButton handleOnPress={onClose} text={i18n.string(cancel)} type={CTAButtonTypes.secondary} />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { minHeight: '50%' },
  content: { gap: 16, padding: 20 },
  address: { gap: 4 },
});
