import { isObject } from '@framework/guards/isObject';
import type { LayoutProps } from './LayoutBuilderObject';

/**
 * A component of a published page as the service returns it. The list is flat, and each component has the id of its
 * parent.
 */
export type PublishedScreenComponent = {
  readonly id: number | string;
  readonly parent_id?: number | string | null;
  readonly type: string;
  readonly props?: LayoutProps;
};

const isId = (value: unknown) => typeof value === 'number' || typeof value === 'string';

const isPublished = (value: unknown): value is PublishedScreenComponent =>
  isObject(value) && isId(value.id) && typeof value.type === 'string';

/** Thrown if the response is not a page. It may come from a gateway, so a retry may succeed. */
export class InvalidPageError extends Error {}

/**
 * Reads the components of a page from the service's response. The first one is the root. Without it, the page is empty.
 */
export function readComponents(response: unknown): readonly PublishedScreenComponent[] {
  if (!Array.isArray(response)) throw new InvalidPageError('A published page is not a list of components.');
  if (!response[0]) return [];
  if (!response.every(isPublished)) throw new Error('A component of a published page has no id or no type.');
  return response;
}
