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

/** Returns the sizing system of a shoe. Undefined if the app doesn't support it. */
export function getSizeType(tags: readonly string[] = []): 'UK' | 'EU' | 'US' | 'cm' | undefined {
  const hasTag = (substring: string) => tags.some((tag) => tag.toLowerCase().includes(substring));
  const [, system] = systems.find(([tag]) => hasTag(tag)) ?? [];
  return system ?? (hasTag('-sizing') ? undefined : 'US');
}

export const isFootwear = ({ tags = [] }: Pick<CorlaProduct, 'tags'>): boolean =>
  tags.some((tag) => tag.toLowerCase().includes('footwear'));
