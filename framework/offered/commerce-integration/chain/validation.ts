import type { DataSourceResult, IntegrationFailure } from '@framework/commerce-integration/chain/failures';
import { fail, ok } from '@framework/results/results';

type UserErrors = readonly { code?: string | null; message: string }[];

const mapGraphQLErrors = (errors: UserErrors) =>
  errors.map(({ code, message }) => (code ? { code, message } : { message }));

/** Fails if the response to a mutation contains user errors. */
export const validateHasNoGraphQLErrors =
  <P>(select: (payload: P) => UserErrors | null | undefined) =>
  (payload: P): DataSourceResult<P> => {
    const errors = select(payload) ?? [];
    return errors.length > 0 ? fail({ errors: mapGraphQLErrors(errors) }) : ok(payload);
  };

/** Fails if the response lacks the requested part. `context` names the check. */
export const validateHasPayload = <P>(
  payload: P | null | undefined,
  context: string,
  { errors }: IntegrationFailure = { errors: [] },
): DataSourceResult<P> => (payload ? ok(payload) : fail({ context, errors }));
