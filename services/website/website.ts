import { REGION_CODES } from '@config/settings';
import { escapeHtml, page } from '@services/core/page';
import { type Service, sendPage } from '@services/core/service';
import { type LocalizedText, localize, toLanguage } from '@services/seed/localizedText';
import { SIZE_CHART_PATH, sizeChartPage } from '@services/storefront/sizeChart';
import { type Section, type SitePage, sitePages } from './pages.data';

const STYLE = `
  body { background: #fff; place-items: start stretch; padding: 0 0 40px; }
  main { width: auto; }
  .mark { display: none; }
  .site-header { background: #1f2022; color: #fff; font: 400 20px Gelasio, Georgia, serif; padding: 18px; text-align: center; }
  .corla-app .site-header { display: none; }
  section { margin: 0 20px; }
  h1 { margin: 28px 20px 24px; text-align: left; }
  h2 { font: 400 17px/1.3 Gelasio, Georgia, serif; margin: 24px 0 6px; }
  p { text-align: left; }
  table { border-collapse: collapse; font-size: 13px; width: 100%; }
  th, td { border-bottom: 1px solid #dbdbdb; padding: 12px 4px; text-align: left; }
  th { font-weight: 600; }
  th:first-child, td:first-child { padding-left: 0; }
`;

/** Returns a page with only a title, for paths of the shop, which the app shows as its own screens. */
function unknownPage(path: string): SitePage {
  const name = path.split('/').at(-1)?.replaceAll('-', ' ') || 'Corla';
  return { title: [name, name], sections: [] };
}

const renderRow = (tag: 'td' | 'th', cells: readonly string[]) =>
  `<tr>${cells.map((cell) => `<${tag}>${escapeHtml(cell)}</${tag}>`).join('')}</tr>`;

function renderSection(
  { columnTitles = [], rows = [], text: paragraph, title }: Section,
  translate: (value: LocalizedText) => string,
): string {
  const table = [renderRow('th', columnTitles.map(translate)), ...rows.map((row) => renderRow('td', row))];
  return [
    title ? `<h2>${escapeHtml(translate(title))}</h2>` : '',
    paragraph ? `<p>${escapeHtml(translate(paragraph))}</p>` : '',
    rows.length > 0 ? `<table>${table.join('')}</table>` : '',
  ].join('');
}

/** Fakes the retailer's web sites, one for each region. */
export const website: Service = {
  name: 'website',
  hosts: REGION_CODES.map((region) => `www-${region.toLowerCase()}`),
  handle({ headers, host, url }, response) {
    const region = REGION_CODES.find((code) => host === `www-${code.toLowerCase()}`);
    const [, product] = url.pathname.split(SIZE_CHART_PATH);
    const chart = region && product && sizeChartPage(region, product);
    if (chart) return sendPage(response, chart);
    const language = host === 'www-jp' ? toLanguage(headers['accept-language']) : 'en';
    const translate = (value: LocalizedText) => localize({ language }, value);
    const { sections, title } =
      sitePages[url.pathname.replace(/^\/(pages\/)?/, '')] ?? unknownPage(url.pathname);
    const content = [
      '<div class="site-header">corla</div>',
      `<h1>${escapeHtml(translate(title))}</h1>`,
      ...sections.map((section) => `<section>${renderSection(section, translate)}</section>`),
    ];
    sendPage(response, page(translate(title), content.join(''), { language, style: STYLE }));
  },
};
