import { logError } from '@/core/logging/console';
import { showModal } from '@/navigation/modals/showModal';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';

/** Hides the web site's header above the terms. */
const hideHeaderJS = `(function hideHeader() {
  const head = document.head || document.getElementsByTagName('head')[0];
  if (!head) return setTimeout(hideHeader, 100);
  const style = document.createElement('style');
  style.type = 'text/css';
  style.textContent = '.site-header__banner, .site-header { display: none !important; }';
  head.appendChild(style);
})();`;

/** Opens the terms of drawings as a modal. */
export const showTerms = () =>
  void showModal(CorlaWebViewModal, { injectedJS: hideHeaderJS, type: 'terms-and-conditions' }).catch(
    logError,
  );
