import { isWebUrl } from '@platform/network/isWebUrl';
import { parseDocument } from 'htmlparser2';

type Node = ReturnType<typeof parseDocument>['children'][number];

/** Text with a uniform style, which its surrounding tags define, such as "strong". It may be a link. */
export type Run = { text: string; tags: readonly string[]; href?: string };

export type Block =
  | { type: 'text'; runs: Run[] }
  | { type: 'list'; isNumbered: boolean; items: Block[][] }
  | { type: 'row'; cells: Block[][] }
  | { type: 'image'; url: string };

const BLOCKS = new Set(
  'address article blockquote dd div dl dt figcaption figure h1 h2 h3 h4 h5 h6 hr img li ol p section table tbody td tfoot th thead tr ul'.split(
    ' ',
  ),
);
const IGNORED = new Set('audio button head iframe meta noscript object script style title video'.split(' '));

const isElement = (node: Node) => 'name' in node && 'attribs' in node;

const getTag = (node: Node): string => (isElement(node) ? node.name : '');

const getChildren = (node: Node): Node[] => ('children' in node ? node.children : []);

const isBlock = (node: Node): boolean => BLOCKS.has(getTag(node)) || getChildren(node).some(isBlock);

/** Collapses white space, as browsers do. */
const collapse = (text: string): string => text.replace(/[ \t\r\n\f]+/g, ' ');

function parseRuns(node: Node, style: Omit<Run, 'text'> = { tags: [] }): Run[] {
  if (node.type === 'text') return [{ ...style, text: collapse(node.data) }];
  if (!isElement(node) || IGNORED.has(node.name)) return [];
  if (node.name === 'br') return [{ ...style, text: '\n' }];
  const inner = { href: node.attribs.href ?? style.href, tags: [...style.tags, node.name] };
  return node.children.flatMap((child) => parseRuns(child, inner));
}

/** Removes spaces at the start of lines, and the line break at the end of the text. */
function trimRuns(runs: readonly Run[]): Run[] {
  const trimmed: Run[] = [];
  for (const run of runs) {
    const previousText = trimmed.at(-1)?.text ?? ' ';
    const text = /\s$/.test(previousText) ? run.text.replace(/^ /, '') : run.text;
    if (text) trimmed.push({ ...run, text });
  }
  const last = trimmed.at(-1);
  if (last?.text === '\n') last.text = trimmed.length === 1 ? ' ' : '';
  return trimmed;
}

function parseBlock(node: Node): Block[] {
  const children = getChildren(node);
  const tag = getTag(node);
  if (tag === 'ul' || tag === 'ol') {
    const items = children.filter(isElement).map((item) => parseBlocks(getChildren(item)));
    return [{ type: 'list', isNumbered: tag === 'ol', items: items.filter(({ length }) => length) }];
  }
  if (tag === 'tr') {
    return [{ type: 'row', cells: children.filter(isElement).map((cell) => parseBlocks([cell])) }];
  }
  if (isElement(node) && tag === 'img') {
    const url = node.attribs.src;
    return url && isWebUrl(url) ? [{ type: 'image', url }] : [];
  }
  return parseBlocks(children, /^h\d$|^th$/.test(tag) ? ['strong'] : []);
}

/** Converts nodes to blocks, without scripts. */
function parseBlocks(nodes: readonly Node[], tags: readonly string[] = []): Block[] {
  const blocks: Block[] = [];
  let runs: Run[] = [];
  const finishText = () => {
    const trimmedRuns = trimRuns(runs);
    if (trimmedRuns.length) blocks.push({ type: 'text', runs: trimmedRuns });
    runs = [];
  };
  for (const node of nodes) {
    if (isBlock(node)) {
      finishText();
      blocks.push(...parseBlock(node));
    } else {
      runs.push(...parseRuns(node, { tags }));
    }
  }
  finishText();
  return blocks;
}

/** Resolves a relative URL against the web site's. */
function resolveUrl(url: string, siteUrl: string): string {
  if (url.startsWith('//')) return `https:${url}`;
  return /^[a-z][a-z\d+.-]*:/i.test(url) ? url : `${siteUrl}/${url.replace(/^\//, '')}`;
}

function resolveUrls(node: Node, siteUrl: string): void {
  if (isElement(node)) {
    const { href, src } = node.attribs;
    if (href) node.attribs.href = resolveUrl(href.trim(), siteUrl);
    if (src) node.attribs.src = resolveUrl(src.trim(), siteUrl);
  }
  for (const child of getChildren(node)) resolveUrls(child, siteUrl);
}

/** Parses HTML from the web site with this URL. */
export function parseHtml(html: string, siteUrl: string): Block[] {
  const document = parseDocument(html);
  resolveUrls(document, siteUrl);
  return parseBlocks(document.children);
}
