import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';

/** Renders the parts of a text between "<b>" and "</b>" in bold. */
export function BoldTextRenderer({ text, type }: { text: string; type: TextType }) {
  // The segments with an odd index were between the tags.
  const segments = text.split(/<b>(.*?)<\/b>/s);
  return (
    <Text type={type}>
      {segments.map((segment, index) =>
        index % 2 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: segments have no ids.
          <Text fontWeight="700" key={index} type={type}>
            {segment}
          </Text>
        ) : (
          segment
        ),
      )}
    </Text>
  );
}
