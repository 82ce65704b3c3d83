/*
 * Renders a paragraph per case on the phone renderer and compares the number of focusable elements
 * with the number of its links.
 */
import '@tests/phone/renderer';
import { listFocusable, renderOnPhone } from '@tests/phone/renderer';
import { LinkText } from './LinkText';

const terms = { onLinkPress() {}, text: 'terms' };

// The empty string beside the lone link must not add a second stop.
test.each([
  ['a link among other words', 1, ['Read our ', terms, '.']],
  ['a link alone', 1, ['', terms]],
  ['no link', 0, ['Read our terms.']],
])('a phone’s keyboard focuses a text with %s %i times', (_case, count, links) => {
  renderOnPhone(<LinkText links={links} />);
  expect(listFocusable()).toHaveLength(count);
});
