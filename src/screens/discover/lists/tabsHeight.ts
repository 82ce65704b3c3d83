/** The height of the header that covers the top of both feeds. */
export const DISCOVER_TABS_HEIGHT = 55;
