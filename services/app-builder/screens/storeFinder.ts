import { bind } from '@framework/app-builder/testing/bind';
import { type BilingualText, bilingual } from '@services/engagement/bilingual';
import { cream } from '@services/engagement/magazine/styles';
import { component } from '../component';
import { buttonView, choice, choices, column, head, inBothLanguages, origin, text } from './sharedComponents';

/* A published page that lists the retailer's stores by city. */

const CITY = '$(Form).values.city | onError :""';
/** Gets longer with each retry, so that the URL changes and is loaded again. */
const TRIES = '$(Form).values.tries | onError :""';

const cityOption = (name: string, label: BilingualText) =>
  choice('city', name, label, bind(`{{ ${CITY} | isEqualTo :"${name}" }}`));

const storeCard = column(
  { style: { backgroundColor: cream, gap: 4, padding: 16 } },
  text(bind('{{ $this.name }}'), 'heading'),
  text(bind('{{ $this.street }}, {{ $this.city }}'), 'small'),
  text(bind('{{ $this.hours }}'), 'small'),
  text(bind('{{ $this.phone }}'), 'small'),
);

export const storeFinder = inBothLanguages(
  'store-finder',
  head(
    bilingual('STORES', '店舗'),
    bilingual('Find a store', '店舗を探す'),
    bilingual('Come in for a size, or for the chairs.', 'サイズ合わせに。椅子だけでも、どうぞ。'),
  ),
  component(
    'FormZone',
    { style: { gap: 16 } },
    choices(
      cityOption('', bilingual('All', 'すべて')),
      cityOption('New York', bilingual('New York', 'ニューヨーク')),
      cityOption('Chicago', bilingual('Chicago', 'シカゴ')),
      cityOption('Los Angeles', bilingual('Los Angeles', 'ロサンゼルス')),
      cityOption('London', bilingual('London', 'ロンドン')),
    ),
    component(
      'EndpointZone',
      {
        requestOn: 'update',
        style: { minHeight: 140 },
        url: bind(`${origin}/stores?city={{ ${CITY} | encodeURIComponent }}&try={{ ${TRIES} }}`),
      },
      text(bilingual('Looking for stores…', '店舗を探しています…'), 'small', { slot: 'loading' }),
      component(
        'SerializableRepeater',
        {
          data: bind('{{ $(EndpointZone).data.stores }}'),
          slot: 'success',
          style: { gap: 12 },
          type: 'list',
        },
        storeCard,
      ),
      column(
        { slot: 'failure', style: { alignItems: 'flex-start', gap: 12 } },
        text(bilingual('We can’t look up our stores right now.', 'ただいま店舗を検索できません。')),
        component(
          'SetFormValueTrigger',
          { name: 'tries', value: bind(`{{ ${TRIES} | insertTextAfter :"1" }}`) },
          buttonView(bilingual('Try again', 'もう一度試す')),
        ),
      ),
    ),
  ),
);
