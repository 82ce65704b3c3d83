import { isCustomerAccountCallbackUrl } from '@/navigation/deepLinks/linkParts';
import { getLoginRefusal } from './getLoginRefusal';

const request =
  'https://shop.test/authorize?response_type=code&redirect_uri=shop.1.app%3A%2F%2Fcallback&state=s&code_challenge=c';

test.each([
  ['shop.1.app://callback?code=c&state=s', true, undefined],
  ['shop.1.app://callback?state=s&code=c', true, undefined],
  ['shop.1.app://callback?error=access_denied&state=s', false, 'access_denied'],
  ['shop.1.app://callback', false, undefined],
  ['shop.1.app://callbacks?code=c&state=s', false, undefined],
  ['https://shop.test/login?error=unknown_email', false, undefined],
  [request, false, undefined],
])('the login page redirects to %s: signed in %s, refused with %s', (url, isCallback, refusal) => {
  expect([isCustomerAccountCallbackUrl(url), getLoginRefusal(url)]).toEqual([isCallback, refusal]);
});
