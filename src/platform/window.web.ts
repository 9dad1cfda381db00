/** The finger is the app's: a browser would scroll or select with it, and scroll to whatever gets the focus outside. */
export const windowStyle = { overflow: 'clip', touchAction: 'none', userSelect: 'none' } as object;

/** However hard it is flung, the next page holds the list, as on a phone. */
export const pageStyle = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object;
