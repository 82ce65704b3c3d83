import type { Product } from './catalog';
import { colors } from './data/colors.data';
import { fabrics } from './data/fabrics.data';
import { kinds } from './data/kinds.data';
import { fits, openings } from './data/sentences.data';
import { pickByHash } from './hash';
import { type Language, localize } from './localizedText';

/**
 * Returns a product's title, such as "Sable Runner - Chalk". The app splits it at the dash. In Japanese, the kind and
 * the color are translated.
 */
export function getTitle(product: Product, language: Language): string {
  const { style, color, shape, lookProducts } = product;
  if (lookProducts) return style;
  if (language === 'en') return `${style} - ${color}`;
  const { noun, japanese } = kinds[shape];
  return `${style.replace(noun, japanese).replace('Kids ', 'キッズ ').replace('Baby ', 'ベビー ')} - ${colors[color][3]}`;
}

/** Returns a product's description and a list of details. */
export function describeProduct(product: Product, language: Language): { text: string; details: string[] } {
  const { brand, color, shape, lookProducts } = product;
  if (lookProducts) {
    const names = lookProducts.map((piece) => getTitle(piece, language));
    return {
      text: localize({ language }, [
        'An outfit from the shop floor, piece by piece.',
        'お店のスタッフが選んだコーディネート。',
      ]),
      details: names,
    };
  }
  const { family, fabric } = kinds[shape];
  const [english, japanese, care, careJapanese] = fabrics[fabric];
  const name = getTitle(product, language).split(' - ')[0] ?? '';
  const opening = localize({ language }, pickByHash(openings[family], `${brand.key}/${product.style}`))
    .replaceAll('{name}', name)
    .replaceAll('{maker}', brand.name);
  const fit = localize({ language }, pickByHash(fits[family], `${product.style}/fit`));
  return {
    text: opening,
    details:
      language === 'ja'
        ? [`素材：${japanese}`, fit, `カラー：${colors[color][3]}`, careJapanese]
        : [`Made of ${english}`, fit, `Color: ${color}`, care],
  };
}

/**
 * Returns a product's description as HTML, as real editors write it: with stray line breaks, empty paragraphs, and
 * links without a host.
 */
export function describeInHtml(product: Product, language: Language): string {
  const { text: opening, details } = describeProduct(product, language);
  const list = details.map((line) => `<li>${line}</li>`).join('\n');
  const description = `<p>${opening}</p>\n<ul>\n${list}\n</ul>\n`;
  if (product.number % 5 !== 1) return description;
  const care = localize({ language }, ['Made to be mended.', '直して、長く。']);
  const [before, link, after] = localize({ language }, [
    'Bring it back when it wears, or see <a>how to care for it</a>.',
    '傷んだらお持ちください。<a>お手入れ方法</a>もご覧いただけます。',
  ]).split(/<\/?a>/);
  return `${description}<p><br data-mce-fragment="1"></p>\n<p><strong>${care}</strong><br>${before}<a href="/pages/faq">${link}</a>${after}</p>`;
}
