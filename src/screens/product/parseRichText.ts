import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';

const isRichText = g.object({
  children: g.array(g.object({ children: g.array(g.object({ value: g.string() })) })),
});

/**
 * Returns the paragraphs of an editors' rich text as lines, including empty ones. Undefined if the text contains
 * anything but plain paragraphs.
 */
export const parseRichText = (text: string | undefined): string[] | undefined =>
  parseJSON(text, isRichText, { ignoreError: true })?.children.map(({ children }) =>
    children.map(({ value }) => value).join(''),
  );
