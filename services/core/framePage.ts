/**
 * Makes a web page in a browser's frame behave as in a phone's web view. The frame's name contains the scripts that the
 * app injects. The page sends its URL to the parent window, and requests permission before it follows a link.
 */
const SCRIPT = `
if (parent !== window) {
  const send = (message) => parent.postMessage(message, '*');
  const run = (script) => script && new Function(script)();
  const { scriptAfterLoad, scriptBeforeContent } = JSON.parse(name || '{}');
  window.ReactNativeWebView = { postMessage: (text) => send(String(text)) };
  send({ type: 'page', url: location.href });
  run(scriptBeforeContent);
  addEventListener('load', () => run(scriptAfterLoad));
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    send({ type: 'request', url: link.href });
  });
}`;

/** Required in the head of every page that the app may show in a web view. */
export const frameScript = `<script>{${SCRIPT}}</script>`;
