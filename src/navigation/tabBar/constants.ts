/** The distance by which the hidden bar moves down, in layout points. */
export const TAB_BAR_HIDE_OFFSET = 120;
export const TAB_BAR_ANIMATION_DURATION = 180;
/** The delay between a scroll and the change of the bar; used on every platform. */
export const IOS_BOTTOM_TABS_DELAY = 130;
