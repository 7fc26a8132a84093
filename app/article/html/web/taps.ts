/**
 * Lets a page of our own tell which link is tapped: Android's web views ask in the same way about whatever a page does.
 * What stands in the page's frames doesn't know the key.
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
