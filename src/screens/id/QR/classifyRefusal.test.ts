import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { classifyRefusal } from './classifyRefusal';

const createError = (code: string, message = 'No', status = 200) =>
  new GraphQLClientError({ errors: [{ code, message }], status });

test.each([
  [createError('LOCATION_INVALID'), 'reject-location'],
  [createError('RECORD_NOT_FOUND'), 'reject-not-found'],
  [new Error('Record Not Found: {}'), 'reject-not-found'],
  [createError('RECORD_INVALID'), 'reject'],
  // These errors are not about the code.
  [createError('INTERNAL', 'Internal server error'), undefined],
  [createError('THROTTLED', 'Later', 429), undefined],
  [new GraphQLClientError({ error: '<html>', status: 200 }), undefined],
  [new Error('Network Error'), undefined],
])('%s is classified as "%s"', (error, refusal) => {
  expect(classifyRefusal(error)).toBe(refusal);
});
