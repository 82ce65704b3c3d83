import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { encodeForm } from '@framework/text/encodeForm';

export type Body = Readonly<Record<string, unknown>>;

/** Prepares a body for sending: an object for JSON, which the client serializes, and encoded text for a form. */
export function stringifyBody(body: Body | undefined, contentType: string): Body | string | undefined {
  if (contentType === 'json') return body;
  return body && contentType === 'formData' ? encodeForm(body, outputToString) : undefined;
}
