/** The finger is the app's: a browser would scroll or select with it, and scroll to whatever gets the focus outside. */
export const windowStyle = { overflow: 'clip', touchAction: 'none', userSelect: 'none' } as object;
