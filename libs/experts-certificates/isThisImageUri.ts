/** By the address's very end: with a query behind its ending, a picture counts as a PDF. */
export const isThisImageUri = (address: string | null | undefined) =>
  /\.(jpeg|jpg|png|gif|bmp|webp|heic|heif|tiff|svg)$/i.test(address ?? '');
