/** A browser animates by script. */
export const nativeDriver = false;
