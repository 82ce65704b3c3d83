import { PRODUCT_TAGS } from '@/core/enums/productTags';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

const { cmSizing, euSizing, ukSizing } = PRODUCT_TAGS;

/** Sizing systems by tag. Shoes without such a tag have US sizes. */
const systems = [
  [ukSizing, 'UK'],
  [euSizing, 'EU'],
  [cmSizing, 'cm'],
  ['us-sizing', 'US'],
] as const;

/** Returns the sizing system of a shoe. Undefined if the app doesn't know it. */
export function getSizeType(tags: readonly string[] = []): 'UK' | 'EU' | 'US' | 'cm' | undefined {
  const has = (part: string) => tags.some((tag) => tag.toLowerCase().includes(part));
  const [, system] = systems.find(([tag]) => has(tag)) ?? [];
  return system ?? (has('-sizing') ? undefined : 'US');
}

export const isFootwear = ({ tags = [] }: Pick<CorlaProduct, 'tags'>): boolean =>
  tags.some((tag) => tag.toLowerCase().includes('footwear'));
