/** Ends of text blocks: at a line end, or after a paragraph that ends with a line break. */
const STRETCH_ENDS = /(?<=\n|<br\b[^>]*><\/p>)/;
const PARAGRAPH = /<p\b/;
const EMPTY_PARAGRAPH = /<p\b[^>]*>\s*<br\b[^>]*>\s*<\/p>/;
const LINE_BREAKS = /<br\b[^>]*>/g;
const EMPTY_PARAGRAPHS_AFTER_LIST = /<\/ul>(?:\n<p>(?:<br data-mce-fragment="1">|<br>|\s*)<\/p>)+/g;

/** Joins a block's lines: paragraphs of one line need no line breaks, unless an empty one separates them. */
function joinLines(stretch: string): string {
  const start = stretch.search(PARAGRAPH);
  const end = stretch.lastIndexOf('</p>');
  if (start < 0 || end < start) return stretch;
  const text = stretch.slice(start, end);
  if (EMPTY_PARAGRAPH.test(`${text}</p>`)) return stretch;
  return stretch.slice(0, start) + text.replace(LINE_BREAKS, ' ') + stretch.slice(end);
}

/** Removes leftovers of the shop's editor: line breaks within a line, and gaps around lists. */
export const repairHtml = (html: string): string =>
  html
    .split(STRETCH_ENDS)
    .map(joinLines)
    .join('')
    .replaceAll('<br>\n', '\n')
    .replaceAll('<ul></ul>\n', '')
    .replace(EMPTY_PARAGRAPHS_AFTER_LIST, '\n</ul>');
