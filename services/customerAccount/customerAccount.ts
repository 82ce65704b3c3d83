import { REGION_CODES } from '@config/settings';
import { findAccount } from '@services/accounts/accounts';
import { createFieldResolver, readGraphQLRequest } from '@services/core/graphql';
import { type Service, sendJson } from '@services/core/service';
import { getSession, getSessionId } from '@services/core/testSessions';
import type { Customer } from '@services/seed/customers';
import { graphql } from 'graphql';
import { createRoot } from './root';
import { schema } from './schema';

const fieldResolver = createFieldResolver('customer account');

/** Fakes the shop's API for signed-in customers, which has the same domain as the region's shop. */
export const createCustomerAccount = (
  findCustomer: (accessToken: string) => Promise<Customer | undefined>,
): Service => ({
  name: 'customerAccount',
  hosts: REGION_CODES.map((region) => `shop-${region.toLowerCase()}`),
  paths: ['/account/customer/api/'],
  async handle({ headers, body }, response) {
    // The header contains only the token, without the word "Bearer".
    const customer = await findCustomer(headers.authorization ?? '');
    if (!customer) return sendJson(response, { errors: [{ message: 'Invalid access token' }] }, 401);
    const request = readGraphQLRequest(body);
    if (!request) return sendJson(response, { errors: [{ message: 'No query in the request body.' }] }, 400);
    const session = getSessionId(headers);
    const hasDoubleOptIn = getSession(session).values.get('confirmsByMail') === true;
    const result = await graphql({
      schema,
      source: request.query,
      rootValue: createRoot(findAccount(session, customer), hasDoubleOptIn),
      variableValues: request.variables,
      operationName: request.operationName,
      fieldResolver,
    });
    sendJson(response, result);
  },
});
