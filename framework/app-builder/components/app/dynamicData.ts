import type { PlaceholderValues } from '@framework/engagement/service/TarvikService';
import { createContext } from 'react';

/** The dynamic data of the surrounding feed. Some of it arrives after the page has rendered. */
export const DynamicDataContext = createContext<PlaceholderValues>({});
