import { File } from 'expo-file-system';
import type { Files } from './contract';

export const files: Files = {
  async size(uri) {
    const file = new File(uri);
    return file.exists ? file.size : null;
  },
  // React Native reads the file itself when the form is sent. Its types only know the browser's form.
  async attach(form, part, { uri, name, type }) {
    form.append(part, { uri, name, type } as unknown as Blob);
  },
};
