/** A line ends a stretch, and so does a paragraph that ends with a line break. */
const STRETCH_ENDS = /(?<=\n|<br\b[^>]*><\/p>)/;
const PARAGRAPH = /<p\b/;
const EMPTY_PARAGRAPH = /<p\b[^>]*>\s*<br\b[^>]*>\s*<\/p>/;
const LINE_BREAKS = /<br\b[^>]*>/g;
const EMPTY_PARAGRAPH_AFTER_LIST = /<\/ul>\n<p>(?:<br data-mce-fragment="1">|<br>|\s*)<\/p>/g;

/** Paragraphs of one line have no line breaks, unless an empty one among them is there to keep others apart. */
function joinLines(stretch: string): string {
  const start = stretch.search(PARAGRAPH);
  const end = stretch.lastIndexOf('</p>');
  if (start < 0 || end < start) return stretch;
  const text = stretch.slice(start, end);
  if (EMPTY_PARAGRAPH.test(`${text}</p>`)) return stretch;
  return stretch.slice(0, start) + text.replace(LINE_BREAKS, ' ') + stretch.slice(end);
}

/** Takes out what the shop's editor leaves behind: line breaks within a line, and gaps around lists. */
export const repairHtml = (html: string): string =>
  html
    .split(STRETCH_ENDS)
    .map(joinLines)
    .join('')
    .replaceAll('<br>\n', '\n')
    .replaceAll('<ul></ul>\n', '')
    .replace(EMPTY_PARAGRAPH_AFTER_LIST, '\n</ul>');
