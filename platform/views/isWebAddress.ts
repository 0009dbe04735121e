/** Viewers and players also read the phone's own files: ask before one gets an address from outside. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);
