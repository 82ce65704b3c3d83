/// <reference types="expo/types/metro-require" />
import type { ComponentType } from 'react';

const components = require.context('../..', true, /^\.\/(tests|offered)\/browser\/.*\b[A-Z]\w+\.tsx$/);

/** The component whose file is named in the page's URL, so that all test files share one build. */
export default components<{ default: ComponentType }>(`.${location.pathname}`).default;
