/** Props for a list that report when the shopper moves it. Browsers have no event for a drag. */
export const onUserScroll = (tell: () => void) => ({ onTouchMove: tell, onWheel: tell });
