import { fail, ok, type Result } from '@framework/results/results';
import type { TKNetwork } from '@framework/ui-kit/network';
import { findKeptAnswer, startKeeping } from './keptAnswers';
import { type Body, stringifyBody } from './stringifyBody';

export type EndpointRequest = {
  url: string;
  method: string;
  /** "json" or "formData". */
  contentType: string;
  body?: Body;
  headers?: Readonly<Record<string, string>>;
};

const contentTypes = new Map([
  ['json', 'application/json'],
  ['formData', 'application/x-www-form-urlencoded'],
]);

async function fetchAnswer(network: TKNetwork, request: EndpointRequest): Promise<unknown> {
  const { body, contentType, headers, method, url } = request;
  const data = stringifyBody(body, contentType);
  const send = async () => {
    const answer = await network.request({
      data,
      headers: { 'Content-Type': contentTypes.get(contentType), ...headers },
      method,
      url,
    });
    return answer.data;
  };
  // Whatever else is sent must arrive each time.
  if (data || method.toUpperCase() !== 'GET') return send();
  const kept = await findKeptAnswer(url);
  if (kept) return kept.data;
  const keep = startKeeping(url);
  const answer = await send();
  keep(answer);
  return answer;
}

/** The body of an endpoint's answer. */
export async function requestEndpoint(
  network: TKNetwork,
  request: EndpointRequest,
): Promise<Result<unknown>> {
  try {
    return ok(await fetchAnswer(network, request));
  } catch (error) {
    return fail(error);
  }
}
