/** A browser animates by script. */
export const nativeDriver = false;

export const rests = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches;
