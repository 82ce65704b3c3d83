import { isObject } from '@framework/guards/isObject';
import type { LayoutProps } from './LayoutBuilderObject';

/**
 * A part of a published page, as the service lists it. The list is flat, and each part names the part in which it lies.
 */
export type PublishedScreenComponent = {
  readonly id: number | string;
  readonly parent_id?: number | string | null;
  readonly type: string;
  readonly type_id?: number;
  readonly version?: number;
  readonly name?: string;
  readonly props?: LayoutProps;
};

const isId = (value: unknown) => typeof value === 'number' || typeof value === 'string';

const isPublished = (value: unknown): value is PublishedScreenComponent =>
  isObject(value) && isId(value.id) && typeof value.type === 'string';

/** The failure of a response that is no page at all, but perhaps that of a gateway: the next one may be right. */
export class NoPage extends Error {}

/**
 * Reads the parts of a page from the response of the service. The root comes first, so a page without a first part is
 * empty.
 */
export function readComponents(response: unknown): readonly PublishedScreenComponent[] {
  if (!Array.isArray(response)) throw new NoPage('A published page is not a list of its parts.');
  if (!response[0]) return [];
  if (!response.every(isPublished)) throw new Error('A part of a published page has no id or no type.');
  return response;
}
