import { cleanupAsync, configure, render } from '@testing-library/react-native';
import { createElement } from 'react';

// The maximum time that a test waits for an element. A busy machine may need more than the default second. It is
// shorter than the test's own timeout, so that the error names the missing element.
configure({ asyncUtilTimeout: 50_000 });

// `waitFor` prints the received element each time an expectation fails. With everything that it references, that takes
// longer than the pause between two tries, and would block the app.
const { root } = render(createElement('Text'));
Object.getPrototypeOf(root).toJSON = function describeElement(this: typeof root) {
  return `<${this.type}>`;
};
// `cleanup` would not wait for its own `act`, which then ends that of the first test.
beforeAll(cleanupAsync);

// Jest reads all global names when the tests of a file have ended. That would load React Native's lazy globals, such as
// its network client.
afterAll(() => {
  for (const [name, property] of Object.entries(Object.getOwnPropertyDescriptors(globalThis))) {
    if (property.get && property.configurable)
      Object.defineProperty(globalThis, name, { ...property, enumerable: false });
  }
});
