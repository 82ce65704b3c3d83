/** What the feed lends to a page, so that its links lead somewhere. A screen that can't be left has no way back. */
export type LinkingMethods = {
  handleBackPress?: () => void;
  handleDeepLink?: (link: { url: string }) => void;
};
