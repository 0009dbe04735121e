export const MAX_ENTRIES = 500;

/** The logs grow for as long as the app runs, so the oldest entries make room. */
export function addNewest<Entry>(list: Entry[], entry: Entry) {
  list.unshift(entry);
  list.splice(MAX_ENTRIES);
}
