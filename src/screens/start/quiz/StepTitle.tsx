import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n } from '@/i18n/i18n';

type Props = {
  hint: string;
  /** Whether the step is part of the settings screen instead of the onboarding modal. */
  isScreen?: boolean;
  title: string;
};

/** The question of a quiz step, with a hint. */
export const StepTitle = ({ hint, isScreen, title }: Props) => (
  <View style={isScreen ? styles.compact : styles.spacious}>
    <Text accessibilityRole="header" type="georgia-xl">
      {i18n.string(title)}
    </Text>
    <Text type="proxima-regular-xs">{i18n.string(hint)}</Text>
  </View>
);

const styles = StyleSheet.create({
  compact: { gap: 12, paddingBottom: 18 },
  spacious: { gap: 12, paddingBottom: 30 },
});
