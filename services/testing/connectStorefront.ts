import { localSettings } from '@config/local';
import type { RegionCode } from '@framework/env/config';
import { createHttpClient } from '@framework/http/createHttpClient';
import { STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { SESSION_HEADER } from '@services/core/testSessions';
import type { TestServices } from './connectServices';

const tokens = localSettings(0);

/** Returns a region's storefront for a test, with requests in the test's session. */
export function connectStorefront(services: TestServices, region: RegionCode) {
  const matchOperation = (name: string) => `"operationName":"${name}"`;
  return {
    domain: `${services.getUrl(`shop-${region.toLowerCase()}`)}/api/2026-04/graphql.json`,
    networkClient: createHttpClient({
      headers: {
        [STOREFRONT_TOKEN_HEADER]: tokens[`SHOP_TOKEN_${region}`],
        [SESSION_HEADER]: services.session,
      },
    }),
    /** Sets the response to an operation, for data that the local storefront does not have. */
    mockResponse: (name: string, data: object, times = 1) =>
      services.intercept({
        service: 'storefront',
        match: matchOperation(name),
        times,
        status: 200,
        body: { data },
      }),
    /** Returns the variables of all requests for an operation so far. */
    async getSentVariables(name: string): Promise<Record<string, unknown>[]> {
      const requests = (await services.getReceivedRequests()).filter(({ body }) =>
        body.includes(matchOperation(name)),
      );
      return requests.map(({ body }) => JSON.parse(body).variables);
    },
  };
}
