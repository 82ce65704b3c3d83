import { bind } from '@framework/app-builder/offered/bind';
import { paper } from '@services/engagement/magazine/looks';
import { say, type Words } from '@services/engagement/words';
import { part } from '../part';
import { buttonFace, choice, choices, column, head, inBothLanguages, origin, text } from './looks';

/* A published page that lists the retailer's stores by city. */

const CITY = '$(Form).values.city | onError :""';
/** A text that grows with each retry, so that the URL changes and is loaded again. */
const TRIES = '$(Form).values.tries | onError :""';

const city = (name: string, words: Words) =>
  choice('city', name, words, bind(`{{ ${CITY} | isEqualTo :"${name}" }}`));

const store = column(
  { style: { backgroundColor: paper, gap: 4, padding: 16 } },
  text(bind('{{ $this.name }}'), 'heading'),
  text(bind('{{ $this.street }}, {{ $this.city }}'), 'small'),
  text(bind('{{ $this.hours }}'), 'small'),
  text(bind('{{ $this.phone }}'), 'small'),
);

export const storeFinder = inBothLanguages(
  'store-finder',
  head(
    say('STORES', '店舗'),
    say('Find a store', '店舗を探す'),
    say('Come in for a size, or for the chairs.', 'サイズ合わせに。椅子だけでも、どうぞ。'),
  ),
  part(
    'FormZone',
    { style: { gap: 16 } },
    choices(
      city('', say('All', 'すべて')),
      city('New York', say('New York', 'ニューヨーク')),
      city('Chicago', say('Chicago', 'シカゴ')),
      city('Los Angeles', say('Los Angeles', 'ロサンゼルス')),
      city('London', say('London', 'ロンドン')),
    ),
    part(
      'EndpointZone',
      {
        requestOn: 'update',
        style: { minHeight: 140 },
        url: bind(`${origin}/stores?city={{ ${CITY} | encodeURIComponent }}&try={{ ${TRIES} }}`),
      },
      text(say('Looking for stores…', '店舗を探しています…'), 'small', { slot: 'loading' }),
      part(
        'SerializableRepeater',
        {
          data: bind('{{ $(EndpointZone).data.stores }}'),
          slot: 'success',
          style: { gap: 12 },
          type: 'list',
        },
        store,
      ),
      column(
        { slot: 'failure', style: { alignItems: 'flex-start', gap: 12 } },
        text(say('We can’t look up our stores right now.', 'ただいま店舗を検索できません。')),
        part(
          'SetFormValueTrigger',
          { name: 'tries', value: bind(`{{ ${TRIES} | insertTextAfter :"1" }}`) },
          buttonFace(say('Try again', 'もう一度試す')),
        ),
      ),
    ),
  ),
);
