const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/**
 * The environment of the tests that render. It provides the simulated DOM, which is loaded once for all test files,
 * since that takes longer than most tests.
 */
module.exports = class AppEnvironment extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.global.createJsdomWindow = (html, options) => {
      const { JSDOM, VirtualConsole } = require('jsdom');
      const virtualConsole = new VirtualConsole().sendTo(this.global.console);
      return new JSDOM(html, { virtualConsole, ...options }).window;
    };
  }
};
