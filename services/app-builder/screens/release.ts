import { bind } from '@framework/app-builder/offered/bind';
import { product } from '@services/engagement/magazine/images';
import { ink, paper, quiet, type } from '@services/engagement/magazine/looks';
import { bilingual, type Words } from '@services/engagement/words';
import { part } from '../part';
import { bilingualBound, buttonFace, column, head, inBothLanguages, text } from './looks';

/* A published page about the release of a parka, with three countdowns. Their dates are relative to today. */

const PARKA = 'sedge-parka-sand';

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

const releaseDate = inDays(3);

const dates = [
  { date: inDays(-4), en: 'The last seam is sewn', ja: '最後のひと縫い' },
  { date: inDays(1), en: 'Members go first', ja: '会員が先に' },
  { date: releaseDate, en: 'Everybody else', ja: 'すべての方に' },
];

/** Translates relative times, such as "in about 2 hours", which the app's pipe returns in English. */
const toJapanese = [
  ['less than a minute', '1分'],
  ['about ', '約'],
  [' minutes', '分'],
  [' minute', '分'],
  [' hours', '時間'],
  [' hour', '時間'],
  [' days', '日'],
  [' day', '日'],
  [' ago', '前'],
  ['in ', 'あと'],
]
  .map(([english, japanese]) => ` | replace :"${english}" :"${japanese}"`)
  .join('');

const formatDistance = (date: string) => {
  const distance = `${date} | parseISODate | formatDateDistanceToNow`;
  return bilingualBound(`{{ ${distance} }}`, `{{ ${distance}${toJapanese} }}`);
};

const isOver = bind('{{ $this.date | parseISODate | isPast }}');
const isOpen = bind(`{{ "${releaseDate}" | parseISODate | isPast }}`);

const dateRow = (condition: object, color: string) =>
  part(
    'SerializableView',
    {
      ...condition,
      style: {
        borderColor: '#dcd6cc',
        borderTopWidth: 1,
        flexDirection: 'row',
        gap: 12,
        justifyContent: 'space-between',
        paddingVertical: 12,
      },
    },
    text(bind('{{ $this.name }}'), 'link', { style: { ...type.link, color, flexShrink: 1 } }),
    text(formatDistance('$this.date'), 'small'),
  );

const link = (label: Words) =>
  part(
    'LinkOpacityTrigger',
    { href: `/shop/PDP/${PARKA}`, style: { alignSelf: 'flex-start' } },
    buttonFace(label),
  );

export const release = inBothLanguages(
  'release',
  part('SerializableImage', {
    source: product(PARKA).uri,
    style: { aspectRatio: 1, backgroundColor: paper, width: '100%' },
  }),
  head(
    bilingual('RELEASE', '発売予定'),
    bilingual('A parka with three dates', 'パーカーに、三つの日付'),
    bilingual('One run, in sand. Nobody has to queue.', '色はサンド、一度きり。並ばなくて大丈夫です。'),
  ),
  column(
    { else: isOpen },
    text(bilingual('Opens', '発売まで'), 'small'),
    text(formatDistance(`"${releaseDate}"`), 'title'),
  ),
  part(
    'SerializableRepeater',
    { data: dates.map(({ date, ...name }) => ({ date, name })), type: 'list' },
    dateRow({ if: isOver }, quiet),
    dateRow({ else: isOver }, ink),
  ),
  part('SerializableView', { if: isOpen }, link(bilingual('It is here', '発売しました'))),
  part('SerializableView', { else: isOpen }, link(bilingual('Have a look', '見てみる'))),
);
