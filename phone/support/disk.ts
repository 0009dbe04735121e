import { fromLocalStorage, PROTECTED, toLocalStorage, type Stored } from '@/e2e/support/storage';
import type { Disk } from './native/types';

/** As the app would have left it: credentials in the keychain, each with its mark in the plain store. */
export function createDisk(stored: Stored): Disk {
  const disk: Disk = { plain: new Map(), keychain: new Map(), cache: new Set() };
  for (const { name, value } of toLocalStorage(stored)) {
    const isCredential = name.startsWith(PROTECTED);
    disk.plain.set(name, isCredential ? 'true' : value);
    if (isCredential) disk.keychain.set(name.slice(PROTECTED.length), value);
  }
  return disk;
}

export const readDisk = ({ plain, keychain }: Disk) =>
  fromLocalStorage([...plain, ...keychain].filter(([key]) => !key.startsWith(PROTECTED)));
