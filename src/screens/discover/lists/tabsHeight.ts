/** The height of the header that lies over both feeds. */
export const DISCOVER_TABS_HEIGHT = 55;
