import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { classifyRefusal } from './classifyRefusal';

const answer = (code: string, message = 'No', status = 200) =>
  new GraphQLClientError({ errors: [{ code, message }], status });

test.each([
  [answer('LOCATION_INVALID'), 'reject-location'],
  [answer('RECORD_NOT_FOUND'), 'reject-not-found'],
  [new Error('Record Not Found: {}'), 'reject-not-found'],
  [answer('RECORD_INVALID'), 'reject'],
  // These errors are not about the code.
  [answer('INTERNAL', 'Internal server error'), undefined],
  [answer('THROTTLED', 'Later', 429), undefined],
  [new GraphQLClientError({ error: '<html>', status: 200 }), undefined],
  [new Error('Network Error'), undefined],
])('%s is told as "%s"', (error, refusal) => {
  expect(classifyRefusal(error)).toBe(refusal);
});
