import { cleanup, configure, render } from '@testing-library/react-native';
import { createElement } from 'react';

// The longest that a test waits for what is about to be rendered. A busy machine may need more than the usual second.
// It ends before the test's own time, so that the message names what is missing.
configure({ asyncUtilTimeout: 50_000 });

// `waitFor` prints the received element each time an expectation fails. With all that hangs on it, that takes longer than
// the pause between two tries, and the app would get no time to go on.
const { root } = render(createElement('Text'));
Object.getPrototypeOf(root).toJSON = function describeElement(this: typeof root) {
  return `<${this.type}>`;
};
cleanup();

// Jest reads all listed global names when the tests of a file have ended. That would load what the toolkit loads only when
// it is used, such as its network client.
afterAll(() => {
  for (const [name, property] of Object.entries(Object.getOwnPropertyDescriptors(globalThis))) {
    if (property.get && property.configurable)
      Object.defineProperty(globalThis, name, { ...property, enumerable: false });
  }
});
