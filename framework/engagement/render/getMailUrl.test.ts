import { getMailUrl } from './getMailUrl';

test.each([
  [{ subject: 'My order', body: 'Dear shop' }, '?subject=My%20order&body=Dear%20shop'],
  [{ body: 'Dear shop' }, '?body=Dear%20shop'],
  [{}, ''],
  [{ subject: 'A&bcc=x@y.test#?' }, '?subject=A%26bcc%3Dx%40y.test%23%3F'],
  [{ body: 'One%0ATwo 100%' }, '?body=One%0ATwo%20100%25'],
])('the URL of an email with %j ends in "%s"', (fields, rest) => {
  expect(getMailUrl({ value: 'a@b.test', ...fields })).toBe(`mailto:a@b.test${rest}`);
});
