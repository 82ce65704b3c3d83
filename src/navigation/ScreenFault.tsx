import { StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';

type Props = { message: string; onRetry: () => void };

/** Takes the place of a screen that cannot be drawn. */
export const ScreenFault = ({ message, onRetry }: Props) => (
  <View accessibilityLiveRegion="polite" style={styles.centre}>
    <Text textAlign="center" type="proxima-regular-md">
      {message}
    </Text>
    <CTAButton
      handleOnPress={onRetry}
      style={styles.button}
      text={i18n.string(keys.errors.retry)}
      type={CTAButtonTypes.secondary}
    />
  </View>
);

const styles = StyleSheet.create({
  centre: { alignItems: 'center', flex: 1, gap: 24, justifyContent: 'center', padding: 40 },
  button: { minWidth: 160 },
});
