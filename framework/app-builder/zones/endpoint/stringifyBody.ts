import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { encodeForm } from '@framework/text/encodeForm';

export type Body = Readonly<Record<string, unknown>>;

/**
 * Prepares a body for sending: for JSON the object itself, which the client serializes, and for a form its encoded
 * text.
 */
export function stringifyBody(body: Body | undefined, contentType: string): Body | string | undefined {
  if (contentType === 'json') return body;
  return body && contentType === 'formData' ? encodeForm(body, outputToString) : undefined;
}
