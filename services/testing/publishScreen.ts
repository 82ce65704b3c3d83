import { type PageComponent, publish } from '@services/app-builder/component';
import type { ServiceControls } from './connectServices';

/** Publishes a page for the current test. The app receives it the next time it loads the page with this id. */
export const publishScreen = (
  { setValue }: Pick<ServiceControls, 'setValue'>,
  id: string,
  page: PageComponent,
) => setValue(`screen-${encodeURIComponent(id)}`, publish(page));
