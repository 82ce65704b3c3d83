import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** The sizing system that a shoe's sizes are named in. */
export function getSizeType(tags: readonly string[] = []): 'UK' | 'EU' | 'US' | 'cm' {
  const has = (part: string) => tags.some((tag) => tag.toLowerCase().includes(part));
  if (has('uk-sizing')) return 'UK';
  if (has('eu-sizing')) return 'EU';
  return has('cm-sizing') ? 'cm' : 'US';
}

export const isFootwear = ({ tags = [] }: Pick<CorlaProduct, 'tags'>): boolean =>
  tags.some((tag) => tag.toLowerCase().includes('footwear'));
