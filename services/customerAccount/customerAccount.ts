import { REGION_CODES } from '@config/settings';
import { readGraphQLRequest } from '@services/core/graphql';
import { type Service, sendJson } from '@services/core/service';
import { findCustomerByToken } from '@services/identity/identity';
import { graphql } from 'graphql';
import { findAccount } from './accounts';
import { createRoot } from './root';
import { schema } from './schema';

/** Fakes the shop's API for signed-in customers, which has the same domain as the region's shop. */
export const customerAccount: Service = {
  name: 'customerAccount',
  hosts: REGION_CODES.map((region) => `shop-${region.toLowerCase()}`),
  paths: ['/account/customer/api/'],
  async handle({ headers, body, session }, response) {
    // The header contains only the token, without the word "Bearer".
    const customer = await findCustomerByToken(headers.authorization ?? '');
    if (!customer) return sendJson(response, { errors: [{ message: 'Invalid access token' }] }, 401);
    const request = readGraphQLRequest(body);
    if (!request) return sendJson(response, { errors: [{ message: 'No query in the request body.' }] }, 400);
    const { confirmsByMail = false } = session.values;
    const result = await graphql({
      schema,
      source: request.query,
      rootValue: createRoot(findAccount(session, customer), confirmsByMail),
      variableValues: request.variables,
      operationName: request.operationName,
    });
    sendJson(response, result);
  },
};
