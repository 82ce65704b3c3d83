import { escapeHtml, page } from '@services/core/page';
import { kinds } from '@services/seed/data/kinds.data';
import { titleOf } from '@services/seed/descriptions';
import { findProduct } from '@services/seed/goods';
import { variantsOf } from '@services/seed/variants';
import type { Store } from './store';

export const SIZE_CHART_PATH = '/collections/';

type Measure = readonly [english: string, japanese: string, smallest: number, step: number];

/** In centimetres: how large the smallest size is, and how much each one grows. */
const garment: readonly Measure[] = [
  ['Chest', '身幅', 48, 2.5],
  ['Length', '着丈', 66, 2],
  ['Sleeve', '袖丈', 60, 1.5],
];
const measures: Readonly<Record<string, readonly Measure[]>> = {
  footwear: [['Foot length', '足の長さ', 22.5, 0.5]],
  bottoms: [
    ['Waist', 'ウエスト', 71, 2.5],
    ['Inseam', '股下', 74, 0.5],
  ],
};

const STYLE = `
  body { background: #fff; place-items: start center; padding: 8px 20px 40px; }
  .mark { display: none; }
  table { border-collapse: collapse; font-size: 13px; width: 100%; }
  th, td { border-bottom: 1px solid #dbdbdb; padding: 12px 4px; text-align: left; }
  th { font-weight: 600; }
`;

/** What a product's sizes measure, as the shop shows it. */
export function sizeChartPage({ region }: Store, handle: string): string | undefined {
  const product = findProduct(handle);
  if (!product) return undefined;
  const language = region === 'JP' ? 'ja' : 'en';
  const say = ([english, japanese]: readonly [string, string, ...unknown[]]) =>
    language === 'ja' ? japanese : english;
  const columns = measures[kinds[product.shape].family] ?? garment;
  const title = say(['Size chart', 'サイズ表']);
  const rows = variantsOf(product, region).map(({ size }, index) => {
    const cells = columns.map(([, , smallest, step]) => `<td>${smallest + index * step} cm</td>`);
    return `<tr><th>${escapeHtml(size)}</th>${cells.join('')}</tr>`;
  });
  const heads = columns.map((column) => `<th>${say(column)}</th>`).join('');
  return page(
    title,
    `<h1>${title}</h1><p>${escapeHtml(titleOf(product, language))}</p>
<table><tr><th>${say(['Size', 'サイズ'])}</th>${heads}</tr>${rows.join('')}</table>`,
    { language, style: STYLE },
  );
}
