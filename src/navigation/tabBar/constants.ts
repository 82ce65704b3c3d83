/** How far down the hidden bar is moved, in layout points. */
export const TAB_BAR_HIDE_OFFSET = 120;
export const TAB_BAR_ANIMATION_DURATION = 180;
/** How long after a scroll has asked for it the bar changes; on every platform. */
export const IOS_BOTTOM_TABS_DELAY = 130;
