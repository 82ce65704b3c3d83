import { closeApps, closeBrowser } from '@tests/harness/app';

jest.setTimeout(60_000);
afterEach(closeApps);
afterAll(closeBrowser);
