/** Higher than the longest article. A page that asks for more is mistaken, or means harm. */
export const HIGHEST = 200_000;

const REPORT = `
  var root = document.documentElement, body = document.body;
  function report() {
    // A page that fits its frame calls the frame's height its own, and could never shrink again.
    var whole = !root ? 0 : root.scrollHeight > root.clientHeight ? root.scrollHeight : root.offsetHeight;
    var height = Math.max(body ? body.scrollHeight : 0, whole);
    // Without a width every letter has a line of its own.
    if (!innerWidth || !height) return false;
    ReactNativeWebView.postMessage(String(height));
    return true;
  }`;

/**
 * Runs in a page and posts its height whenever something may have changed it. It starts when the
 * page is there, so a slow picture holds nothing up.
 */
export const REPORT_HEIGHT = `(function () { ${REPORT}
  Array.prototype.forEach.call(document.images, function (picture) {
    picture.addEventListener('load', report);
    picture.addEventListener('error', report);
  });
  if (body) new MutationObserver(report).observe(body, { childList: true, subtree: true, attributes: true });
  addEventListener('load', report);
  [100, 500, 1500].forEach(function (time) { setTimeout(report, time); });
})();`;

/** Posts the height once, when everything has loaded. */
export const REPORT_HEIGHT_ONCE = `(function () { ${REPORT}
  function first(tries) {
    // A frame that has just been put in place may not be laid out yet.
    if (!report() && tries) setTimeout(first, 50, tries - 1);
  }
  if (document.readyState === 'complete') first(200); else addEventListener('load', function () { first(200); });
})();`;

/** The height to take after a page's report; nothing where the report is none or changes next to nothing. */
export function reportedHeight(report: string, height: number): number | undefined {
  const reported = Math.ceil(Number(report));
  return reported > 0 && reported <= HIGHEST && Math.abs(reported - height) > 1 ? reported : undefined;
}
