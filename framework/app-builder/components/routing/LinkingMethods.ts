/**
 * The navigation that the feed lends to a page, so that the page's links work. A screen that can't be left has no
 * `handleBackPress`.
 */
export type LinkingMethods = {
  handleBackPress?: () => void;
  handleDeepLink?: (link: { url: string }) => void;
};
