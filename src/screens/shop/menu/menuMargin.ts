/** The horizontal margin of menus. */
export const MENU_MARGIN = 20;
