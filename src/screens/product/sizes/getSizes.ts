import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

const { cmSizing, euSizing, ukSizing } = PRODUCT_TAGS;

/** The tags for sizing systems, and the names of these. Without such a tag, sizes are American. */
const systems = [
  [ukSizing, 'UK'],
  [euSizing, 'EU'],
  [cmSizing, 'cm'],
  ['us-sizing', 'US'],
] as const;

/** The sizing system that a shoe's sizes are named in; nothing if the app doesn't know it. */
export function getSizeType(tags: readonly string[] = []): 'UK' | 'EU' | 'US' | 'cm' | undefined {
  const has = (part: string) => tags.some((tag) => tag.toLowerCase().includes(part));
  const [, system] = systems.find(([tag]) => has(tag)) ?? [];
  return system ?? (has('-sizing') ? undefined : 'US');
}

export const isFootwear = ({ tags = [] }: Pick<CorlaProduct, 'tags'>): boolean =>
  tags.some((tag) => tag.toLowerCase().includes('footwear'));
