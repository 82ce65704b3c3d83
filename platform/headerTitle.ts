/** Screen options that keep a long title clear of the back button, which the browser's header lets it run over. */
export const titleRoom = { headerTitleContainerStyle: { paddingHorizontal: 24 } };
