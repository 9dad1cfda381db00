/** A page in a browser goes on by itself. */
export const surviveErrors = () => () => {};
