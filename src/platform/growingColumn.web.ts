/** A browser lays out all of a flexible column anew with every child that it gets; a block only the new one. */
export const growingColumn = { display: 'block' } as object;
