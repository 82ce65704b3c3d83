export const onUserScroll = (tell: (isNewGesture: boolean) => void) => ({
  onScrollBeginDrag: () => tell(true),
});
