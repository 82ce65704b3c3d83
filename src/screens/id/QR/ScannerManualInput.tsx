import { useState } from 'react';
import { Image, StyleSheet, TextInput, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { HIT_SLOP } from '@/core/constants';
import { toHalfWidth, toSingleLine } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';

type Props = {
  /** Whether another code is being redeemed. Disables submitting, but keeps the typed text. */
  isBusy: boolean;
  onSubmit: (code: string) => void;
};

/** The text field for codes that the camera can't read. */
export function ScannerManualInput({ isBusy, onSubmit }: Props) {
  const [code, setCode] = useState('');
  const label = i18n.string(keys.id.loyalty.qr.manuallyEnterCode);
  const submit = () => {
    onSubmit(toHalfWidth(toSingleLine(code)));
    setCode('');
  };
  return (
    <View style={styles.row}>
      <TextInput
        accessibilityLabel={label}
        autoCapitalize="none"
        autoCorrect={false}
        onChangeText={setCode}
        onSubmitEditing={isBusy ? undefined : submit}
        placeholder={label}
        placeholderTextColor="#767474"
        returnKeyType="go"
        style={styles.input}
        value={code}
      />
      {code !== '' && (
        <Pressable
          accessibilityLabel={i18n.string(keys.id_v2.loyalty.nibbet.redeem)}
          accessibilityRole="button"
          disabled={isBusy}
          hitSlop={HIT_SLOP}
          onPress={submit}
          style={styles.button}
        >
          <Image source={assetsImages.arrowRight} style={styles.arrow} />
        </Pressable>
      )}
    </View>
  );
}

const HEIGHT = 34;

const styles = StyleSheet.create({
  row: { backgroundColor: '#FFFFFF', flexDirection: 'row', height: HEIGHT },
  input: {
    color: '#141414',
    flex: 1,
    fontFamily: fonts.primary,
    fontSize: 14,
    letterSpacing: 0.5,
    outlineWidth: 0,
    paddingHorizontal: 20,
    paddingVertical: 0,
  },
  button: { alignItems: 'center', height: HEIGHT, justifyContent: 'center', width: HEIGHT },
  arrow: { height: 12, width: 15 },
});
