/**
 * Runs in a page and posts its height whenever something may have changed it. It starts when the
 * page is there, so a slow picture holds nothing up.
 */
export const REPORT_HEIGHT = `(function () {
  var root = document.documentElement, body = document.body;
  function report() {
    // Without a width every letter has a line of its own.
    if (!innerWidth) return;
    // A page that fits its frame calls the frame's height its own, and could never shrink again.
    var whole = !root ? 0 : root.scrollHeight > root.clientHeight ? root.scrollHeight : root.offsetHeight;
    ReactNativeWebView.postMessage(String(Math.max(body ? body.scrollHeight : 0, whole)));
  }
  Array.prototype.forEach.call(document.images, function (picture) {
    picture.addEventListener('load', report);
    picture.addEventListener('error', report);
  });
  if (body) new MutationObserver(report).observe(body, { childList: true, subtree: true, attributes: true });
  addEventListener('load', report);
  [100, 500, 1500].forEach(function (time) { setTimeout(report, time); });
})();`;

/** The height to take after a page's report; nothing where the report is none or changes next to nothing. */
export function reportedHeight(report: string, height: number): number | undefined {
  const reported = Math.ceil(Number(report));
  return Number.isFinite(reported) && reported > 0 && Math.abs(reported - height) > 1 ? reported : undefined;
}
