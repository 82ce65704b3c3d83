/** On one line, from a paragraph's start to the last one that has a line break before its end. */
const PARAGRAPHS = /<p\b[^>]*>(?:(?!<br\b[^>]*><\/p>).)*<br\b[^>]*>.*?<\/p>/g;
const EMPTY_PARAGRAPH = /<p\b[^>]*>\s*<br\b[^>]*>\s*<\/p>/;
const LINE_BREAKS = /<br\b[^>]*>/g;
const EMPTY_PARAGRAPH_AFTER_LIST = /<\/ul>\n<p>(?:<br data-mce-fragment="1">|<br>|\s*)<\/p>/g;

/** Takes out what the shop's editor leaves behind: line breaks within a line, and gaps around lists. */
export const repairHtml = (html: string): string =>
  html
    .replace(PARAGRAPHS, (text) => (EMPTY_PARAGRAPH.test(text) ? text : text.replace(LINE_BREAKS, ' ')))
    .replaceAll('<br>\n', '\n')
    .replaceAll('<ul></ul>\n', '')
    .replace(EMPTY_PARAGRAPH_AFTER_LIST, '\n</ul>');
