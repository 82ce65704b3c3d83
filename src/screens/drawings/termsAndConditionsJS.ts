/** Hides the web site's header above the terms of drawings. */
export const termsAndConditionsJS = `(function hideHeader() {
  const head = document.head || document.getElementsByTagName('head')[0];
  if (!head) return setTimeout(hideHeader, 100);
  const style = document.createElement('style');
  style.type = 'text/css';
  style.textContent = '.site-header__banner, .site-header { display: none !important; }';
  head.appendChild(style);
})();`;
