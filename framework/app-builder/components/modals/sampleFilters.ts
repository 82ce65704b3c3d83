import type { FilterItem } from '@framework/shop-records/legacyRecords';

const toValue = (title: string) => ({ title, value: title.toLowerCase() });

/** Filters for previews and tests. */
export const sampleFilters: FilterItem[] = [
  { id: 'color', title: 'Color', values: ['Red', 'Ecru', 'Navy'].map(toValue) },
  {
    id: 'material',
    title: '素材とお手入れ',
    values: ['Linen', 'Silk', 'Wool', 'Boiled Wool with Cashmere'].map(toValue),
  },
  { id: 'cgid', title: 'Category', values: ['Coats', 'Shirts'].map(toValue) },
  { id: 'care', title: 'Everything That Has to Be Washed by Hand' },
];
