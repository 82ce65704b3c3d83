import type { PlaceholderValues } from '@framework/engagement/service/TarvikService';
import { createContext } from 'react';

/** The values for placeholders in the surrounding feed's text. Some arrive after the page has rendered. */
export const DynamicDataContext = createContext<PlaceholderValues>({});
