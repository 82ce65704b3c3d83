/** Tells the app, once, that the page thanks for an order. Messages are texts, so the element goes by its name. */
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
