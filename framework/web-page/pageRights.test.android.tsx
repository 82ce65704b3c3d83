import { content, env } from '@framework/env/env';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { Layer } from '@framework/ui-kit/state/Layer';
import { dismissCheckout, presentCheckout } from '@platform/vendors/checkoutSheet';
import { render } from '@testing-library/react-native';
import { openedOutside } from '@tests/phone/links';
import { follow, save } from '@tests/phone/webPage';
import { type PageApp, PageAppContext } from './PageApp';
import { getPageRights } from './pageRights';
import { WebPage } from './WebPage';

const ownPage = `${env.corla.baseUrl.US}/pages/faq`;
const foreign = 'https://elsewhere.test/';

type Place =
  'in view' | 'under another screen' | 'under a sheet' | 'in a sheet under another' | 'under a checkout';

beforeEach(dismissCheckout);

/** Renders a page that tries to open a screen, another app and a file, and returns what succeeded. */
async function tryAll(url: string, place: Place) {
  openedOutside.length = 0;
  const done: string[] = [];
  const app: PageApp = {
    allowsFile: async () => done.push('question') > 0,
    findLink: (link) => (link.startsWith('corla:') ? link : undefined),
    follow: () => void done.push('screen'),
  };
  if (place === 'under a checkout') await presentCheckout('https://shop.test/1');
  const page = <WebPage url={url} />;
  render(
    <PageAppContext value={app}>
      <InViewContext value={place !== 'under another screen'}>
        {place === 'in a sheet under another' ? <Layer isOpen>{page}</Layer> : page}
      </InViewContext>
      <Layer isOpen={place === 'under a sheet' || place === 'in a sheet under another'} />
    </PageAppContext>,
  );
  expect([`${foreign}next`, 'corla://shop', 'tel:123'].map(follow)).toEqual([true, false, false]);
  await new Promise(setImmediate);
  if (openedOutside.length > 0) done.push('other app');
  if (await save(`${url}label.pdf`)) done.push('file');
  return done;
}

const mayAll = ['screen', 'other app', 'file'];

test.each<[page: string, place: Place, done: string[], title: string]>([
  [ownPage, 'in view', mayAll, 'given'],
  [`${content.returnsPages.US}labels`, 'in view', mayAll, 'given'],
  [ownPage, 'under another screen', [], 'given'],
  [ownPage, 'under a sheet', [], 'given'],
  [ownPage, 'in a sheet under another', [], 'given'],
  [ownPage, 'under a checkout', [], 'given'],
  [foreign, 'in view', ['screen', 'other app', 'question', 'file'], 'host'],
  [foreign, 'under another screen', [], 'host'],
  [foreign, 'under a sheet', [], 'host'],
  [foreign, 'under a checkout', [], 'host'],
])('the page %s %s may open %j, and its title is %s', async (page, place, done, title) => {
  expect(await tryAll(page, place)).toEqual(done);
  expect(getPageRights(page, place === 'in view').title).toBe(title);
});

test('a deep link of this app inside an intent URL is treated as the page’s own link', async () => {
  const link = 'intent://app/checkout?checkoutUrl=x#Intent;scheme=corla;end';
  const followed = jest.fn();
  render(
    <PageAppContext value={{ allowsFile: async () => false, findLink: () => undefined, follow: followed }}>
      <WebPage url={foreign} />
    </PageAppContext>,
  );
  expect(follow(link)).toBe(false);
  await new Promise(setImmediate);
  expect(followed.mock.calls).toEqual([['corla://app/checkout?checkoutUrl=x']]);
});
