import type { PageComponent } from '../component';
import { feedback } from './feedback';
import { portalPages } from './portals';
import { release } from './release';
import { shopWindow } from './shopWindow';
import { sizeTable } from './sizeTable';
import { storeFinder } from './storeFinder';

/** All published pages, by the ids that posts use for them. */
export const screens: ReadonlyMap<string, PageComponent> = new Map(
  Object.entries({ ...portalPages, ...feedback, ...release, ...shopWindow, ...sizeTable, ...storeFinder }),
);
