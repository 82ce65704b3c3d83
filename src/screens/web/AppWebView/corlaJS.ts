/** Tells the retailer's pages, before they draw themselves, that the app has the header and the menu already. */
export const corlaJS = `document.documentElement.classList.add('corla-app'); true;`;
