import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';

type Props = { onPress: () => void; text: string };

/** A link to an explanation of drawings: the guide, the terms or the customer service. */
export const GuideLink = ({ onPress, text }: Props) => (
  <Pressable accessibilityRole="link" onPress={onPress} style={{ paddingVertical: 16 }}>
    <Text type="proxima-2xs">{text}</Text>
  </Pressable>
);
