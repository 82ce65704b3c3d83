import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';

/** A text whose parts between "<b>" and "</b>" are bold. */
export function BoldTextRenderer({ text, type }: { text: string; type: TextType }) {
  // Every second piece is what stood between the tags.
  const pieces = text.split(/<b>(.*?)<\/b>/s);
  return (
    <Text type={type}>
      {pieces.map((piece, index) =>
        index % 2 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text have no other name.
          <Text fontWeight="700" key={index} type={type}>
            {piece}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  );
}
