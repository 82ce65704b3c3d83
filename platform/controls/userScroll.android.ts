export const onUserScroll = (onScroll: (isNewGesture: boolean) => void) => ({
  onScrollBeginDrag: () => onScroll(true),
});
