/*
 * Renders a LinkText for each case on the phone renderer and counts the elements that can take
 * focus, which should match the number of links.
 */
import '@tests/phone/renderer';
import { listFocusable, renderOnPhone } from '@tests/phone/renderer';
import { LinkText } from './LinkText';

const terms = { onLinkPress() {}, text: 'terms' };

// The empty string is dropped before the link counts as alone, so this case covers the pressable
// branch.
test.each([
  ['a link among other words', 1, ['Read our ', terms, '.']],
  ['a link alone', 1, ['', terms]],
  ['no link', 0, ['Read our terms.']],
])('a text with %s has %i elements that a hardware keyboard can focus', (_case, count, links) => {
  renderOnPhone(<LinkText links={links} />);
  expect(listFocusable()).toHaveLength(count);
});
