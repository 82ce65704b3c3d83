import { content, env } from '@framework/env/env';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { OverlayTracker } from '@framework/ui-kit/state/OverlayTracker';
import { dismissCheckout, presentCheckout } from '@platform/vendors/checkoutSheet';
import { render } from '@testing-library/react-native';
import { externalLinks } from '@tests/phone/links';
import { canFollow, canSave } from '@tests/phone/webPage';
import { getPageRights } from './pageRights';
import { WebPage } from './WebPage';
import { type WebPageActions, WebPageActionsContext } from './WebPageActions';

const ownPage = `${env.corla.baseUrl.US}/pages/faq`;
const foreignPage = 'https://elsewhere.test/';

type Visibility =
  | 'in view'
  | 'under another screen'
  | 'under a sheet'
  | 'in a sheet under another sheet'
  | 'under a checkout';

beforeEach(dismissCheckout);

/** Renders a page that tries to open a screen, another app and a file, and returns what succeeded. */
async function tryActions(url: string, visibility: Visibility) {
  externalLinks.length = 0;
  const actions: string[] = [];
  const app: WebPageActions = {
    confirmDownload: async () => actions.push('question') > 0,
    findAppLink: (link) => (link.startsWith('corla:') ? link : undefined),
    openAppLink: () => void actions.push('screen'),
  };
  if (visibility === 'under a checkout') await presentCheckout('https://shop.test/1');
  const page = <WebPage url={url} />;
  render(
    <WebPageActionsContext value={app}>
      <InViewContext value={visibility !== 'under another screen'}>
        {visibility === 'in a sheet under another sheet' ? (
          <OverlayTracker isOpen>{page}</OverlayTracker>
        ) : (
          page
        )}
      </InViewContext>
      <OverlayTracker
        isOpen={visibility === 'under a sheet' || visibility === 'in a sheet under another sheet'}
      />
    </WebPageActionsContext>,
  );
  expect([`${foreignPage}next`, 'corla://shop', 'tel:123'].map(canFollow)).toEqual([true, false, false]);
  await new Promise(setImmediate);
  if (externalLinks.length > 0) actions.push('other app');
  if (await canSave(`${url}label.pdf`)) actions.push('file');
  return actions;
}

const allActions = ['screen', 'other app', 'file'];

test.each<[page: string, visibility: Visibility, actions: string[], title: string]>([
  [ownPage, 'in view', allActions, 'given'],
  [`${content.returnsPages.US}labels`, 'in view', allActions, 'given'],
  [ownPage, 'under another screen', [], 'given'],
  [ownPage, 'under a sheet', [], 'given'],
  [ownPage, 'in a sheet under another sheet', [], 'given'],
  [ownPage, 'under a checkout', [], 'given'],
  [foreignPage, 'in view', ['screen', 'other app', 'question', 'file'], 'host'],
  [foreignPage, 'under another screen', [], 'host'],
  [foreignPage, 'under a sheet', [], 'host'],
  [foreignPage, 'under a checkout', [], 'host'],
])('the page %s, %s, may open %j, and its title is %s', async (page, visibility, actions, title) => {
  expect(await tryActions(page, visibility)).toEqual(actions);
  expect(getPageRights(page, visibility === 'in view').title).toBe(title);
});

test('a deep link of this app inside an intent URL is treated as the page’s own link', async () => {
  const link = 'intent://app/checkout?checkoutUrl=x#Intent;scheme=corla;end';
  const onOpenLink = jest.fn();
  render(
    <WebPageActionsContext
      value={{ confirmDownload: async () => false, findAppLink: () => undefined, openAppLink: onOpenLink }}
    >
      <WebPage url={foreignPage} />
    </WebPageActionsContext>,
  );
  expect(canFollow(link)).toBe(false);
  await new Promise(setImmediate);
  expect(onOpenLink.mock.calls).toEqual([['corla://app/checkout?checkoutUrl=x']]);
});
