import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';

type Props = { onPress: () => void; text: string };

/** Leads to something that explains drawings. */
export const GuideLink = ({ onPress, text }: Props) => (
  <Pressable accessibilityRole="link" onPress={onPress} style={{ paddingVertical: 16 }}>
    <Text type="proxima-2xs">{text}</Text>
  </Pressable>
);
