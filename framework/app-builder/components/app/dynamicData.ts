import type { DynamicData } from '@framework/engagement/service/TarvikService';
import { createContext } from 'react';

/** What the texts of the feed around a page are filled with. Some of it comes when the page is there already. */
export const DynamicDataContext = createContext<DynamicData>({});
