import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';

const isRichText = g.object({
  children: g.array(g.object({ children: g.array(g.object({ value: g.string() })) })),
});

/**
 * The lines of a text that the shop's editors have written: one for each paragraph, also for an empty one. Undefined if
 * the text holds anything but paragraphs of plain text.
 */
export const readRichText = (text: string | undefined): string[] | undefined =>
  parseJSON(text, isRichText, { ignoreError: true })?.children.map(({ children }) =>
    children.map(({ value }) => value).join(''),
  );
