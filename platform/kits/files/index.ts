import { recorded } from '../recorded';
import type { Files } from './contract';

/** Picked files have "blob:" addresses here, which the browser reads like any other. */
const read = async (uri: string) => (await fetch(uri)).blob();

export const files = recorded<Files>('files', {
  size: (uri) =>
    read(uri).then(
      (blob) => blob.size,
      () => null,
    ),
  deleteCopies: async () => {},
  async attach(form, part, { uri, name, type }) {
    form.append(part, new Blob([await read(uri)], { type }), name);
  },
});
