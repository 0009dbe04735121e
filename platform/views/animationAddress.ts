let hosts: readonly string[] = [];

/** The settings lie above this folder, so app/ hands them down at the start. */
export function playAnimationsFrom(addresses: string): void {
  hosts = addresses
    .split(' ')
    .filter(Boolean)
    .map((address) => address.replace(/\/*$/, '/'));
}

/**
 * An address can be a stranger's, as in a forged gift: his server would learn who plays it, and a player would also read
 * the phone's own files.
 */
export const isOurAnimation = (address: string) => hosts.some((host) => address.startsWith(host));
