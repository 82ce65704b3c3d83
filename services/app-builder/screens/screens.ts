import type { Part } from '../part';
import { portalPages } from './portals';

/** Every page that is published, by the id that posts know it by. */
export const screens: ReadonlyMap<string, Part> = new Map(Object.entries({ ...portalPages }));
