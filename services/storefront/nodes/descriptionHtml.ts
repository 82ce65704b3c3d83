import type { Product } from '@services/seed/catalog';
import { describeProduct } from '@services/seed/descriptions';
import { localize } from '@services/seed/localizedText';
import type { RequestContext } from '../scope';

/**
 * Returns a product's description as HTML, as real editors write it: with stray line breaks, empty paragraphs, and
 * links without a host.
 */
export function describeInHtml(scope: RequestContext, product: Product): string {
  const { text: opening, details } = describeProduct(product, scope.language);
  const list = details.map((line) => `<li>${line}</li>`).join('\n');
  const description = `<p>${opening}</p>\n<ul>\n${list}\n</ul>\n`;
  if (product.number % 5 !== 1) return description;
  const care = localize(scope, ['Made to be mended.', '直して、長く。']);
  const [before, link, after] = localize(scope, [
    'Bring it back when it wears, or see <a>how to care for it</a>.',
    '傷んだらお持ちください。<a>お手入れ方法</a>もご覧いただけます。',
  ]).split(/<\/?a>/);
  return `${description}<p><br data-mce-fragment="1"></p>\n<p><strong>${care}</strong><br>${before}<a href="/pages/faq">${link}</a>${after}</p>`;
}
