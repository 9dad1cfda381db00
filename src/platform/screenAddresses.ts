/** Only a browser gives screens an address. */
export const screenAddresses = undefined;
