import { cleanText } from '@/core/utilities/text';

/** "Sable Runner - Chalk" as its tile writes it: the name, and the colour under it. */
export function splitTitle(title: string): { title: string; newTitle: string; color: string } {
  const clean = cleanText(title);
  const [newTitle = '', color = ''] = clean.split(' - ');
  return { title: clean, newTitle, color };
}
