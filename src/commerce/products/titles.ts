import { cleanText } from '@/core/utilities/text';
import { getTitle } from './lookUps';

/** Splits a title such as "Sable Runner - Chalk" into the name (`newTitle`) and the color. */
export function splitTitle(title: string): { title: string; newTitle: string; color: string } {
  const clean = cleanText(title);
  const [newTitle, color] = getTitle(clean);
  return { title: clean, newTitle, color };
}
