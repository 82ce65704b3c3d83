import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';

/** Renders the parts of a text between "<b>" and "</b>" in bold. */
export function BoldTextRenderer({ text, type }: { text: string; type: TextType }) {
  // Odd pieces are the ones between the tags.
  const pieces = text.split(/<b>(.*?)<\/b>/s);
  return (
    <Text type={type}>
      {pieces.map((piece, index) =>
        index % 2 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces have no other identity.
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
