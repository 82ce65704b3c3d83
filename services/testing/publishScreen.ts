import { type Part, publish } from '@services/app-builder/part';
import type { Steering } from './steer';

/** Publishes a page of the test's own, which the app gets when it next loads the page of that id. */
export const publishScreen = ({ setValue }: Pick<Steering, 'setValue'>, id: string, page: Part) =>
  setValue(`screen-${encodeURIComponent(id)}`, publish(page));
