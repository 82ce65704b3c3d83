import { isObject } from '@framework/guards/isObject';
import { parseJSON } from '@/core/guards/validate';

type Decoded<T> = {
  /** The parsed body, if it is a JSON object. */
  decodedData: Record<string, unknown> | undefined;
  /** The response with its body as text. */
  updatedResponse: Omit<T, 'data'> & { data: string };
};

/** Decodes a response whose body is text or bytes. */
export function decodeArrayBufferResponse<T extends { data: ArrayBuffer | string }>(response: T): Decoded<T> {
  const data = typeof response.data === 'string' ? response.data : new TextDecoder().decode(response.data);
  return {
    decodedData: parseJSON(data, isObject),
    updatedResponse: { ...response, data },
  };
}
