import { StyleSheet, View } from 'react-native';
import { Announcement } from '@/components/ui/Announcement';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { FallbackBackground } from './FallbackBackground';

type Props = { message: string; onRetry: () => void };

/** The error message in place of a screen that can't be rendered. */
export const ScreenError = ({ message, onRetry }: Props) => (
  <FallbackBackground>
    <View style={styles.column}>
      <Announcement>
        <Text textAlign="center" type="proxima-regular-md">
          {message}
        </Text>
      </Announcement>
      <CTAButton
        handleOnPress={onRetry}
        style={styles.button}
        text={i18n.string(keys.errors.retry)}
        type="secondary"
      />
    </View>
  </FallbackBackground>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 24, padding: 40 },
  button: { minWidth: 160 },
});
