import { cleanup, configure, render } from '@testing-library/react-native';
import { createElement } from 'react';

// The longest that a test waits for what is about to be drawn. A busy machine may need more than the usual second.
configure({ asyncUtilTimeout: 20_000 });

// `waitFor` prints the received element each time an expectation fails. With all that hangs on it, that takes longer than
// the pause between two tries, and the app would get no time to go on.
const { root } = render(createElement('Text'));
Object.getPrototypeOf(root).toJSON = function describeElement(this: typeof root) {
  return `<${this.type}>`;
};
cleanup();
