import { recorded } from '../recorded';
import type { PickedFile, Pickers } from './contract';

function chooseFile(accept: string) {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept, hidden: true });
  document.body.append(input);
  return new Promise<PickedFile | null>((resolve) => {
    input.addEventListener('change', () => {
      const file = input.files?.[0];
      resolve(file ? describe(file) : null);
    });
    input.addEventListener('cancel', () => resolve(null));
    input.click();
  }).finally(() => input.remove());
}

const describe = (file: File): PickedFile => ({
  uri: URL.createObjectURL(file),
  name: file.name,
  mimeType: file.type || undefined,
  size: file.size,
});

export const pickers = recorded<Pickers>('pickers', {
  pickPicture: () => chooseFile('image/*'), // a browser doesn't encode anew
  pickDocument: chooseFile,
});
