import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { encodeForm } from '@framework/text/encodeForm';

export type Body = Readonly<Record<string, unknown>>;

/** What is sent of a body: the record itself, for a client that writes JSON, or the text of a form. */
export function stringifyBody(body: Body | undefined, contentType: string): Body | string | undefined {
  if (contentType === 'json') return body;
  return body && contentType === 'formData' ? encodeForm(body, outputToString) : undefined;
}
