import { useParseDqlRecord } from '@framework/app-builder/dql/binding/useParseDqlRecord';
import { useForm } from '@framework/app-builder/forms/form';
import { useStableValue } from '@framework/app-builder/forms/useStableValue';
import { fail, isOk, type Result } from '@framework/results/results';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useOnReconnect } from '../shared/useOnReconnect';
import { type EndpointRequest, requestEndpoint } from './requestEndpoint';

export type EndpointSettings = Partial<EndpointRequest> & {
  /**
   * "load" sends the request once, "update" whenever it changes, "submit" whenever the surrounding form is submitted.
   */
  requestOn?: string;
};

type EndpointState =
  | { loadingState: 'idle' | 'loading' }
  | { loadingState: 'success'; data: unknown }
  | { loadingState: 'failure'; error: unknown };

/** Returns whether a URL can be used. A URL with missing data contains "!error". */
const isUsable = (url: string) => url !== '' && !url.includes('!error');

/** Sends the request of an endpoint zone when it is due, and returns the state of the response. */
export function useEndpoint(settings: EndpointSettings): EndpointState {
  const { contentType = 'formData', headers, method = 'GET', requestOn = 'load', url = '' } = settings;
  const body = useParseDqlRecord(settings.body);
  const request = useStableValue({ body, contentType, headers, method, url });
  const [state, setState] = useState<EndpointState>({ loadingState: 'idle' });
  const newest = useRef<EndpointRequest>(undefined);

  const sendRequest = useEffectEvent(async (): Promise<Result<unknown>> => {
    if (!isUsable(url)) return fail('EndpointZone: no usable url');
    const sent = { ...request };
    newest.current = sent;
    setState({ loadingState: 'loading' });
    const response = await requestEndpoint(sent);
    // Only the response to the newest request is shown.
    if (newest.current === sent) {
      setState(
        isOk(response)
          ? { loadingState: 'success', data: response.ok }
          : { loadingState: 'failure', error: response.failure },
      );
    }
    return response;
  });

  useEffect(() => {
    if (requestOn === 'load') sendRequest();
  }, [requestOn]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed request must be sent.
  useEffect(() => {
    if (requestOn === 'update') sendRequest();
  }, [request, requestOn]);

  useOnReconnect(() => {
    // Any other request may have reached the server.
    if (state.loadingState === 'failure' && requestOn !== 'submit' && method.toUpperCase() === 'GET')
      sendRequest();
  });

  const form = useForm();
  useEffect(() => {
    if (requestOn !== 'submit' || !form) return;
    let newestSubmission: object | undefined;
    const submit = async () => {
      const submission = {};
      newestSubmission = submission;
      // The form already contains the last typed text, but the body gets it only with the next render.
      await new Promise((resolve) => setTimeout(resolve));
      if (newestSubmission !== submission) return;
      const response = await sendRequest();
      if (newestSubmission !== submission) return;
      form.finishSubmission(isOk(response) ? { result: response.ok } : { error: response.failure });
    };
    form.submitHandlers.add(submit);
    return () => {
      newestSubmission = undefined;
      form.submitHandlers.delete(submit);
    };
  }, [form, requestOn]);

  return state;
}
