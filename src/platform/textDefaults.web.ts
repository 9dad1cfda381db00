/** Lengths of a page in a browser do not follow the system's font size. */
export function switchOffFontScaling(): void {}
