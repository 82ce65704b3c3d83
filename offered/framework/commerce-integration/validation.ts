import type { IntegrationFailure } from './failures';

type UserErrors = readonly { code?: string | null; message: string }[];
type Payload = { customerUserErrors?: UserErrors; userErrors?: UserErrors };

const DATA_HAS_NO_ID: IntegrationFailure = { errors: [{ message: 'Data has no id.' }] };

/** Returns a part of the response, and fails if it is missing. `context` names the check. */
export function requirePart<P>(
  part: P | null | undefined,
  context: string,
  { errors }: IntegrationFailure = { errors: [] },
): P {
  if (part) return part;
  throw { context, errors };
}

/** Fails if the storefront has refused a change, even if its response contains the record. */
export function checkUserErrors(payload: Payload | null): void {
  const errors = [payload?.customerUserErrors, payload?.userErrors].find((list) => list?.length);
  if (errors) {
    throw { errors: errors.map(({ code, message }) => (code ? { code, message } : { message })) };
  }
}

/** Returns the response to a change. Fails if it is missing, or if the storefront has refused the change. */
export function readPayload<P extends Payload>(
  payload: P | null,
  context: string,
  failure?: IntegrationFailure,
): P {
  checkUserErrors(payload);
  return requirePart(payload, context, failure);
}

export function requireId<T extends { id?: unknown }>(record: T | null | undefined): T {
  if (record?.id) return record;
  throw DATA_HAS_NO_ID;
}
