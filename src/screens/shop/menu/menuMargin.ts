/** The margin between a menu and the sides of the screen. */
export const MENU_MARGIN = 20;
