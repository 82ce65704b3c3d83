export const onUserScroll = (tell: () => void) => ({ onScrollBeginDrag: tell });
