import { type Part, publish } from '@services/app-builder/part';
import type { Steering } from './controlServices';

/** Publishes a page for the current test. The app receives it the next time it loads the page with this id. */
export const publishScreen = ({ setValue }: Pick<Steering, 'setValue'>, id: string, page: Part) =>
  setValue(`screen-${encodeURIComponent(id)}`, publish(page));
