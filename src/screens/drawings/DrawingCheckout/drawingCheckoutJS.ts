/** The script that tells the app, once, that the checkout shows its thanks. The message is the element as a text. */
export const drawingCheckoutJS = `(function () {
  const timer = setInterval(() => {
    const element = [
      document.getElementById('new_customer_notification_subscription'),
      document.getElementsByClassName('os-order-number')[0],
    ].find((candidate) => candidate instanceof HTMLSpanElement);
    if (!element) return;
    clearInterval(timer);
    window.ReactNativeWebView.postMessage(String(element));
  }, 100);
})();`;
