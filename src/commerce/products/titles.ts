import { cleanText } from '@/core/utilities/text';
import { getTitle } from './lookUps';

/** "Sable Runner - Chalk" as its tile writes it: the name, and the colour under it. */
export function splitTitle(title: string): { title: string; newTitle: string; color: string } {
  const clean = cleanText(title);
  const [newTitle, color] = getTitle(clean);
  return { title: clean, newTitle, color };
}
