/** Sends the app one message when the checkout shows its confirmation. The message is the element as a string. */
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
