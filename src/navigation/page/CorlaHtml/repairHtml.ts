/** The ends of text blocks: newlines, and paragraphs that end with a line break. */
const BLOCK_ENDS = /(?<=\n|<br\b[^>]*><\/p>)/;
const PARAGRAPH = /<p\b/;
const EMPTY_PARAGRAPH = /<p\b[^>]*>\s*<br\b[^>]*>\s*<\/p>/;
const LINE_BREAKS = /<br\b[^>]*>/g;
const EMPTY_PARAGRAPHS_AFTER_LIST = /<\/ul>(?:\n<p>(?:<br data-mce-fragment="1">|<br>|\s*)<\/p>)+/g;

/** Replaces the line breaks of a block with spaces, unless it contains an empty paragraph. */
function joinLines(block: string): string {
  const start = block.search(PARAGRAPH);
  const end = block.lastIndexOf('</p>');
  if (start < 0 || end < start) return block;
  const text = block.slice(start, end);
  if (EMPTY_PARAGRAPH.test(`${text}</p>`)) return block;
  return block.slice(0, start) + text.replace(LINE_BREAKS, ' ') + block.slice(end);
}

/** Removes unwanted markup of the shop's editor: line breaks within a line, and gaps around lists. */
export const repairHtml = (html: string): string =>
  html
    .split(BLOCK_ENDS)
    .map(joinLines)
    .join('')
    .replaceAll('<br>\n', '\n')
    .replaceAll('<ul></ul>\n', '')
    .replace(EMPTY_PARAGRAPHS_AFTER_LIST, '\n</ul>');
