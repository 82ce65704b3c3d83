import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { classifyRefusal } from './classifyRefusal';

const answer = (code: string) => new GraphQLClientError({ errors: [{ code, message: 'No' }], status: 200 });

test.each([
  [answer('LOCATION_INVALID'), 'reject-location'],
  [answer('RECORD_NOT_FOUND'), 'reject-not-found'],
  [new Error('Record Not Found: {}'), 'reject-not-found'],
  [answer('RECORD_INVALID'), 'reject'],
  ['odd', 'reject'],
])('%s is told as "%s"', (error, refusal) => {
  expect(classifyRefusal(error)).toBe(refusal);
});
