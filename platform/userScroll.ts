/** The properties with which a list tells that the shopper has begun to move it. Browsers know no drags. */
export const onUserScroll = (tell: () => void) => ({ onTouchMove: tell, onWheel: tell });
