import { REGION_CODES } from '@config/settings';
import { escapeHtml, page } from '@services/core/page';
import { type Service, sendText } from '@services/core/service';
import { type Section, sitePages } from './pages.data';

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
  td { border-bottom: 1px solid #dbdbdb; padding: 12px 4px; }
  tr:first-child td { font-weight: 600; }
`;

/** The pages of the shop itself are the app's own screens; here they only say what they are. */
const unknownPage = (path: string): { title: [string, string]; sections: readonly Section[] } => {
  const name = decodeURIComponent(path.split('/').at(-1) ?? '').replaceAll('-', ' ') || 'Corla';
  return { title: [name, name], sections: [] };
};

/** The retailer's web sites, one for each region. */
export const website: Service = {
  name: 'website',
  hosts: REGION_CODES.map((region) => `www-${region.toLowerCase()}`),
  handle({ host, url }, response) {
    const isJapanese = host === 'www-jp';
    const say = ([english, japanese]: readonly [string, string]) =>
      escapeHtml(isJapanese ? japanese : english);
    const { sections, title } =
      sitePages[url.pathname.replace(/^\/pages\//, '')] ?? unknownPage(url.pathname);
    const content = sections.map(
      ({ rows = [], text, title: heading }) =>
        `<section>${heading ? `<h2>${say(heading)}</h2>` : ''}${text ? `<p>${say(text)}</p>` : ''}${
          rows.length > 0
            ? `<table>${rows.map((cells) => `<tr>${cells.map((cell) => `<td>${escapeHtml(cell)}</td>`).join('')}</tr>`).join('')}</table>`
            : ''
        }</section>`,
    );
    const heading = `<div class="site-header">corla</div><h1>${say(title)}</h1>`;
    sendText(
      response,
      page(say(title), heading + content.join(''), { language: isJapanese ? 'ja' : 'en', style: STYLE }),
      'text/html; charset=utf-8',
    );
  },
};
