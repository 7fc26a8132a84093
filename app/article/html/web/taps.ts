/**
 * Lets a page of our own tell which link the reader taps: Android's web views report a tap in the same way as what a
 * page does by itself. Frames inside the page don't know the key, so they can't pretend a tap.
 */
export const tellTaps = (key: string) => `addEventListener('click', (event) => {
  const link = event.isTrusted && !event.defaultPrevented && event.target.closest('a[href]');
  if (!link) return;
  const url = new URL(link.getAttribute('href'), document.baseURI).href;
  const [page, here] = [url, document.baseURI].map((address) => address.split('#')[0]);
  if (url.startsWith('javascript:') || (page === here && url.includes('#'))) return;
  event.preventDefault();
  window.ReactNativeWebView.postMessage('${key} ' + url);
});`;

export const tappedLink = (message: string, key: string) =>
  message.startsWith(`${key} `) ? message.slice(key.length + 1) : undefined;
