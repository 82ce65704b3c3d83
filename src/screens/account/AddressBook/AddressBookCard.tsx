import { useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { Pressable } from '@/components/ui/Pressable';
import { Sheet } from '@/components/ui/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { deleteSavedAddress, updatePreferredAccountAddress } from '@/customer/account/addresses';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { AddressLines } from './AddressLines';

export function AddressBookCard({ data }: { data: CorlaAddress }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const [isRemoving, setRemoving] = useState(false);
  const { id, preferred } = data;
  const strings = keys.addressBookComponent;

  const makeDefault = useAction('set-default-address', () => updatePreferredAccountAddress(id));
  const remove = useAction('delete-address', () => deleteSavedAddress(id));
  const edit = () => open(`/account/address-book/edit?addressId=${encodeURIComponent(id)}`);

  return (
    <View style={[styles.card, remove.loading && styles.busy]}>
      <View style={styles.address}>
        <AddressLines address={data} showsSecondLine />
        <CTAButton
          {...makeDefault}
          disabled={preferred}
          style={styles.button}
          text={i18n.string(preferred ? strings.defaultAddress : strings.setDefaultAddress)}
          type={preferred ? 'secondary' : 'primary'}
        />
      </View>
      <View style={styles.actions}>
        <Action
          color={palette.iconPrimary}
          label={i18n.string(strings.btnEdit)}
          onPress={edit}
          source={assetsImages.filterWhite}
        />
        <Action
          color={palette.systemBackgroundError}
          label={i18n.string(keys.creditCard.remove)}
          onPress={() => setRemoving(true)}
          source={assetsImages.removeWhite}
        />
      </View>
      <RemoveAddressSheet
        address={data}
        onClose={() => setRemoving(false)}
        onRemove={() => {
          setRemoving(false);
          remove.handleOnPress();
        }}
        visible={isRemoving}
      />
    </View>
  );
}

type ActionProps = { color: string; label: string; onPress: () => void; source: ImageSourcePropType };

function Action({ color, label, onPress, source }: ActionProps) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.action, { backgroundColor: color }]}
    >
      <Image resizeMode="contain" source={source} style={styles.icon} />
      <Text color="#FFFFFF" maxFontSizeMultiplier={1.6} type="proxima-2xs">
        {label}
      </Text>
    </Pressable>
  );
}

type SheetProps = { address: CorlaAddress; onClose: () => void; onRemove: () => void; visible: boolean };

/** Confirms before an address is deleted. */
function RemoveAddressSheet({ address, onClose, onRemove, visible }: SheetProps) {
  const { styles } = useStyles(stylesFactory);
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
      <ScrollView contentContainerStyle={styles.question}>
        <Text>{i18n.string(question)}</Text>
        <View style={styles.removed}>
          <AddressLines address={address} />
        </View>
        <CTAButton handleOnPress={onRemove} text={i18n.string(removeAddress)} />
        <CTAButton handleOnPress={onClose} text={i18n.string(cancel)} type="secondary" />
      </ScrollView>
    </Sheet>
  );
}

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  card: {
    borderBottomWidth: 1,
    borderColor: separatorPrimary,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  address: { flex: 1, gap: 4, padding: 20 },
  button: { marginTop: 12 },
  actions: { width: 84 },
  action: { alignItems: 'center', flex: 1, gap: 6, justifyContent: 'center', minHeight: 72 },
  busy: { opacity: 0.7 },
  icon: { height: 16, width: 16 },
  sheet: { minHeight: '50%' },
  question: { gap: 16, padding: 20 },
  removed: { gap: 4 },
}));
