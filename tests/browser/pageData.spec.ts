import { bind } from '@framework/app-builder/testing/bind';
import { component, createPage } from '@services/app-builder/component';
import { origin } from '@services/app-builder/screens/sharedComponents';
import { publishScreen } from '@services/testing/publishScreen';
import type { App } from '@tests/harness/app';
import { openPublishedPage } from '@tests/harness/publishedPage';

const text = (template: string, more = {}) =>
  component('SerializableText', { text: bind(template), ...more });

const choice = (name: string, value: string) =>
  component('SetFormValueTrigger', { name, value }, component('SerializableText', { text: value }));

/** Sets the response of one of the retailer's endpoints. */
const setResponse = (app: App, match: string, body: object) =>
  app.intercept({ service: 'app-builder', match, status: 200, body });

test('two hundred records are rendered, each with its own data, until a press loads others', async () => {
  const getLooks = (season: string) =>
    Array.from({ length: 200 }, (_, index) => ({ name: `${season} ${index + 1}`, isNew: index % 50 === 49 }));
  const season = '$(Form).values.season | onError :"Spring"';
  const looks = component(
    'FormZone',
    {},
    choice('season', 'Winter'),
    component(
      'EndpointZone',
      { requestOn: 'update', url: bind(`${origin}/looks?season={{ ${season} }}`) },
      component(
        'SerializableRepeater',
        { data: bind('{{ $(EndpointZone).data.looks }}'), slot: 'success', type: 'list' },
        text('{{ $this.name }}'),
        text('New: {{ $this.name }}', { if: bind('{{ $this.isNew }}') }),
      ),
    ),
  );
  const app = await openPublishedPage('looks', async (opened) => {
    await publishScreen(opened, 'looks', createPage(looks));
    await setResponse(opened, 'season=Spring', { looks: getLooks('Spring') });
    await setResponse(opened, 'season=Winter', { looks: getLooks('Winter') });
  });
  const getVisibleTexts = () => app.page.getByText(/\b(Spring|Winter) \d+$/).allTextContents();
  const toTexts = (season: string) =>
    getLooks(season).flatMap(({ isNew, name }) => (isNew ? [name, `New: ${name}`] : [name]));

  await app.page.getByText('New: Spring 200').waitFor();
  await expect(getVisibleTexts()).resolves.toEqual(toTexts('Spring'));
  await app.page.getByRole('button', { name: 'Winter', exact: true }).tap();
  await app.page.getByText('New: Winter 200').waitFor();
  await expect(getVisibleTexts()).resolves.toEqual(toTexts('Winter'));
});

test('nested zones can be read by name and by level, and follow changes', async () => {
  const template =
    '{{ $(Form[1]).values.who | onError :"Nobody" }} {{ $(Form).values.does | onError :"sees" }} ' +
    '{{ $(EndpointZone).data.count }} {{ $(Container).name }} at {{ $(EndpointZone[1]).data.name }}';
  const floor = component(
    'FormZone',
    {},
    choice('does', 'buys'),
    component(
      'EndpointZone',
      { url: bind(`${origin}/floors?id={{ $(Container).id }}`) },
      text(template, { slot: 'success' }),
    ),
  );
  const shop = component(
    'EndpointZone',
    { url: `${origin}/shop` },
    component(
      'FormZone',
      { slot: 'success' },
      choice('who', 'June'),
      component(
        'SerializableRepeater',
        { data: bind('{{ $(EndpointZone).data.floors }}'), type: 'list' },
        floor,
      ),
    ),
  );
  const { page: screen } = await openPublishedPage('house', async (opened) => {
    await publishScreen(opened, 'house', createPage(shop));
    const floors = [
      { id: 1, name: 'coats' },
      { id: 2, name: 'clogs' },
    ];
    await setResponse(opened, '/shop', { floors, name: 'Harbor Street' });
    await setResponse(opened, 'id=1', { count: 12 });
    await setResponse(opened, 'id=2', { count: 7 });
  });
  await screen.getByText('Nobody sees 12 coats at Harbor Street').waitFor();
  await screen.getByText('Nobody sees 7 clogs at Harbor Street').waitFor();
  await screen.getByRole('button', { name: 'buys' }).last().tap();
  await screen.getByText('Nobody buys 7 clogs at Harbor Street').waitFor();
  await screen.getByRole('button', { name: 'June' }).tap();
  await screen.getByText('June buys 7 clogs at Harbor Street').waitFor();
  await screen.getByText('June sees 12 coats at Harbor Street').waitFor();
});
