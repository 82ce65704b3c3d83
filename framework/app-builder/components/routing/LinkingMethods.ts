/**
 * The navigation that the feed provides for the links of a page. A screen that can't be left has no `handleBackPress`.
 */
export type LinkingMethods = {
  handleBackPress?: () => void;
  handleDeepLink?: (link: { url: string }) => void;
};
