/** Fits the status page of a return, which is made for wide windows, to a phone's screen. */
export const loopReturnJS = `document.addEventListener('DOMContentLoaded', () => {
  const meta = document.createElement('meta');
  meta.setAttribute('name', 'viewport');
  meta.setAttribute('content', 'width=100, initial-scale=1, maximum-scale=0.8, user-scalable=0');
  document.head.appendChild(meta);
});`;
