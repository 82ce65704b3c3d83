import type { RegionCode } from '@framework/env/config';
import { escapeHtml, page } from '@services/core/page';
import type { Product } from '@services/seed/catalog';
import { type Family, kinds } from '@services/seed/data/kinds.data';
import type { Audience } from '@services/seed/data/lines.data';
import { getTitle } from '@services/seed/descriptions';
import { type LocalizedText, localize } from '@services/seed/localizedText';
import { findProduct } from '@services/seed/products';
import { getVariants } from '@services/seed/variants';

export const SIZE_CHART_PATH = '/collections/corla/products/';

type Measure = readonly [name: LocalizedText, smallest: number, step: number];

/** The measurements of clothes in centimeters: the value for the smallest adult size, and the step to the next one. */
const garment: readonly Measure[] = [
  [['Width', '身幅'], 48, 2.5],
  [['Length', '着丈'], 66, 2],
  [['Sleeve', '袖丈'], 60, 1.5],
];
const legs: readonly Measure[] = [
  [['Waist', 'ウエスト'], 71, 2.5],
  [['Inseam', '股下'], 74, 0.5],
];
/** The measurements by family of products. For other products, the chart lists only the sizes. */
const measures: Partial<Record<Family, readonly Measure[]>> = {
  tees: garment,
  tops: garment,
  outerwear: garment,
  dress: garment,
  bottoms: legs,
};

/** The smallest size for children, as a fraction of an adult's. */
const SIZE_FACTOR: Partial<Record<Audience, number>> = { kids: 0.6, baby: 0.4 };

function getMeasures(product: Product): readonly Measure[] {
  const { family } = kinds[product.shape];
  if (family === 'footwear') {
    // In Japan, the size of a shoe is the length of the foot.
    const [smallest] = getVariants(product, 'JP');
    return [[['Foot length', '足の長さ'], Number(smallest?.size), 0.5]];
  }
  const factor = SIZE_FACTOR[product.audience] ?? 1;
  return (measures[family] ?? []).map(([name, smallest, step]) => [
    name,
    Math.round(smallest * factor),
    step,
  ]);
}

const STYLE = `
  body { background: #fff; place-items: start center; padding: 8px 20px 40px; }
  .mark { display: none; }
  table { border-collapse: collapse; font-size: 13px; width: 100%; }
  th, td { border-bottom: 1px solid #dbdbdb; padding: 12px 4px; text-align: left; }
  th { font-weight: 600; }
  th:first-child, td:first-child { padding-left: 0; }
`;

/** Returns the web page with the measurements of a product's sizes. */
export function sizeChartPage(region: RegionCode, handle: string): string | undefined {
  const product = findProduct(handle);
  if (!product) return undefined;
  const language = region === 'JP' ? 'ja' : 'en';
  const getText = (texts: LocalizedText) => localize({ language }, texts);
  const columns = getMeasures(product);
  const title = getText(['Size chart', 'サイズ表']);
  const sizes = new Set(getVariants(product, region).map(({ options }) => options[0]?.value ?? ''));
  const rows = [...sizes].map((size, index) => {
    const cells = columns.map(([, smallest, step]) => `<td>${smallest + index * step} cm</td>`);
    return `<tr><th>${escapeHtml(size)}</th>${cells.join('')}</tr>`;
  });
  const headerCells = columns.map(([name]) => `<th>${getText(name)}</th>`).join('');
  return page(
    title,
    `<h1>${title}</h1><p>${escapeHtml(getTitle(product, language))}</p>
<table><tr><th>${getText(['Size', 'サイズ'])}</th>${headerCells}</tr>${rows.join('')}</table>`,
    { language, style: STYLE },
  );
}
