import { isObject } from '@framework/guards/isObject';
import type { LayoutProps } from './LayoutBuilderObject';

/** A part of a published page, as the service lists it: all in one row, each with the id of the part that it lies in. */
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

/** The parts of a page; none when nothing stands first, where its root belongs. */
export function readComponents(answer: unknown): readonly PublishedScreenComponent[] {
  if (!Array.isArray(answer)) throw new Error('A published page is not a list of its parts.');
  if (!answer[0]) return [];
  if (!answer.every(isPublished)) throw new Error('A part of a published page has no id or no type.');
  return answer;
}
