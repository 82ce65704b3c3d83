import type { Product } from './catalogue';
import { pick } from './chance';
import { colors } from './data/colors.data';
import { fabrics } from './data/fabrics.data';
import { kinds } from './data/kinds.data';
import { fits, openings } from './data/sentences.data';

type Language = 'en' | 'ja';

const at = ([english, japanese]: readonly [string, string], language: Language) =>
  language === 'ja' ? japanese : english;

/**
 * Returns a product's title, such as "Sable Runner - Chalk". The app splits it at the dash. In Japanese, the kind and
 * the colour are translated.
 */
export function titleOf(product: Product, language: Language): string {
  const { style, color, shape, pieces } = product;
  if (pieces) return style;
  if (language === 'en') return `${style} - ${color}`;
  const { noun, japanese } = kinds[shape];
  return `${style.replace(noun, japanese).replace('Kids ', 'キッズ ').replace('Baby ', 'ベビー ')} - ${colors[color][3]}`;
}

/** Returns a product's description: a text, and a list of details. */
export function describe(product: Product, language: Language): { text: string; particulars: string[] } {
  const { brand, color, shape, pieces } = product;
  if (pieces) {
    const names = pieces.map((piece) => titleOf(piece, language));
    return {
      text:
        language === 'ja'
          ? 'お店のスタッフが選んだコーディネート。'
          : 'An outfit from the shop floor, piece by piece.',
      particulars: names,
    };
  }
  const { family, fabric } = kinds[shape];
  const [english, japanese, care, careJapanese] = fabrics[fabric];
  const name = titleOf(product, language).split(' - ')[0] ?? '';
  const text = at(pick(openings[family], `${brand.key}/${product.style}`), language)
    .replaceAll('{name}', name)
    .replaceAll('{maker}', brand.name);
  const fit = at(pick(fits[family], `${product.style}/fit`), language);
  return {
    text,
    particulars:
      language === 'ja'
        ? [`素材：${japanese}`, fit, `カラー：${colors[color][3]}`, careJapanese]
        : [`Made of ${english}`, fit, `Color: ${color}`, care],
  };
}
