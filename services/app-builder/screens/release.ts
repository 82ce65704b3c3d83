import { bind } from '@framework/app-builder/testing/bind';
import { type BilingualText, bilingual } from '@services/engagement/bilingual';
import { product } from '@services/engagement/magazine/images';
import { black, cream, gray, textStyles } from '@services/engagement/magazine/styles';
import { component } from '../component';
import { bilingualBound, buttonView, column, head, inBothLanguages, text } from './sharedComponents';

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
  component(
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
    text(bind('{{ $this.name }}'), 'link', { style: { ...textStyles.link, color, flexShrink: 1 } }),
    text(formatDistance('$this.date'), 'small', { style: { ...textStyles.small, flexShrink: 0 } }),
  );

const link = (label: BilingualText) =>
  component(
    'LinkOpacityTrigger',
    { href: `/shop/PDP/${PARKA}`, style: { alignSelf: 'flex-start' } },
    buttonView(label),
  );

export const release = inBothLanguages(
  'release',
  component('SerializableImage', {
    source: product(PARKA).uri,
    style: { aspectRatio: 1, backgroundColor: cream, width: '100%' },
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
  component(
    'SerializableRepeater',
    { data: dates.map(({ date, ...name }) => ({ date, name })), type: 'list' },
    dateRow({ if: isOver }, gray),
    dateRow({ else: isOver }, black),
  ),
  component('SerializableView', { if: isOpen }, link(bilingual('It is here', '発売しました'))),
  component('SerializableView', { else: isOpen }, link(bilingual('Have a look', '見てみる'))),
);
