import { attempt } from '../errors';
import { rawStore } from './rawStore';

// None of these fails towards its caller: trouble is logged, and reads as "nothing stored".

export const toStoredText = (value: NonNullable<unknown>): string =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : JSON.stringify(value);

export function parseStoredText(text: string | null | undefined): unknown {
  if (!text) return null;
  try {
    const value: unknown = JSON.parse(text);
    // Somebody may be called "12e3", which isn't 12000.
    return typeof value === 'number' && String(value) !== text ? text : value;
  } catch {
    return text; // plain text is normal here, and the parser's complaint would quote it
  }
}

/** Null and undefined are never written: the key keeps what it had. */
export async function saveData(key: string, value: unknown): Promise<void> {
  if (value == null) return;
  await attempt(`Error saving data for key: ${key}`, () => rawStore.write(key, toStoredText(value)));
}

export async function saveToStorage(key: string, text: string): Promise<void> {
  await attempt('Error saving to async storage:', () => rawStore.write(key, text));
}

export async function fetchDataWithoutParse(key: string): Promise<string | null> {
  return (await attempt(`Error fetching data for key: ${key}`, () => rawStore.read(key))) ?? null;
}

/** A text that happens to be JSON (the name "123") comes back as what it looks like. */
export async function fetchData<Value = unknown>(key: string): Promise<Value | null> {
  return parseStoredText(await fetchDataWithoutParse(key)) as Value | null;
}

/** Every key with its value or null; an empty map when the store fails. */
export async function fetchMultipleData<Key extends string>(
  keys: readonly Key[],
): Promise<Partial<Record<Key, unknown>>> {
  const texts = await attempt(`Error fetching data for keys: ${keys.join(', ')}`, () =>
    rawStore.readMany(keys),
  );
  const entries = texts ? keys.map((key, i) => [key, parseStoredText(texts[i])]) : [];
  return Object.fromEntries(entries);
}
