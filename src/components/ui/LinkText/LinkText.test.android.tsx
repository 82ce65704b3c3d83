import '@tests/phone/renderer';
import { drawOnPhone, listStops } from '@tests/phone/renderer';
import { LinkText } from './LinkText';

const terms = { onLinkPress() {}, text: 'terms' };

test.each([
  ['a link among other words', ['Read our ', terms, '.'], 1],
  ['a link alone', ['', terms], 1],
  ['no link', ['Read our terms.'], 0],
])('a phone’s keyboard comes to a text with %s %i times', (_case, links, count) => {
  drawOnPhone(<LinkText links={links} />);
  expect(listStops()).toHaveLength(count);
});
