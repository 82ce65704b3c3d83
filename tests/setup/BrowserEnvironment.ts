import type { Circus } from '@jest/types';
import { TestEnvironment } from 'jest-environment-node';

/** The environment of browser tests. Code that runs after a test finds the test's outcome in `runningTest`. */
export default class BrowserEnvironment extends TestEnvironment {
  async handleTestEvent(event: Circus.Event): Promise<void> {
    if (event.name === 'test_start') this.global.runningTest = event.test;
  }
}
