import type { DynamicData } from '@framework/engagement/service/TarvikService';
import { createContext } from 'react';

/** The data for the texts of the feed around a page. Some of it arrives after the page has rendered. */
export const DynamicDataContext = createContext<DynamicData>({});
