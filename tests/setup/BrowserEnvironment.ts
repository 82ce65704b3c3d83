import type { Circus } from '@jest/types';
import { TestEnvironment } from 'jest-environment-node';

/** Lets code that runs after a test see if it has failed. */
export default class BrowserEnvironment extends TestEnvironment {
  async handleTestEvent(event: Circus.Event): Promise<void> {
    if (event.name === 'test_start') this.global.runningTest = event.test;
  }
}
