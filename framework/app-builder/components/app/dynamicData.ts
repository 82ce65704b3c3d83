import type { DynamicData } from '@framework/engagement/service/TarvikService';
import { createContext } from 'react';

/** The data that fill the texts of the feed around a page. Some of them arrive after the page is rendered. */
export const DynamicDataContext = createContext<DynamicData>({});
