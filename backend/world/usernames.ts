import type { Person, World } from './types';

/** A pattern says what is forbidden. The app gets the same lists, to warn while somebody types. */
export const forbidden = {
  username: [
    { regex: '[^\\p{L}\\p{M}\\p{N}_]', error_msg: 'Use only letters, numbers and underscores.' },
    { regex: '\\d{5,}', error_msg: 'Please keep phone numbers out of your name.' },
  ],
  aboutYou: [
    { regex: '\\d{6,}', error_msg: 'Please do not share phone numbers.' },
    { regex: 'https?://|www\\.', error_msg: 'Please do not share links.' },
  ],
};

export const objectionTo = (kind: keyof typeof forbidden, text: string) =>
  forbidden[kind].find(({ regex }) => new RegExp(regex, 'u').test(text))?.error_msg;

export const objectionToName = (name: string) =>
  name.length < 4 || name.length > 15 ? 'Username must be 4-15 characters.' : objectionTo('username', name);

export const isTaken = (world: World, name: string, asker: Person) =>
  world.people.some((other) => other !== asker && other.name.toLowerCase() === name.toLowerCase());

/** Three free names, short enough for the app's field. */
export function suggestNames(world: World, name: string, asker: Person) {
  const suggestions: string[] = [];
  for (let number = 11; suggestions.length < 3; number += 13) {
    const candidate = `${name.replace(/\d+$/, '').slice(0, 7)}${number}`;
    if (!isTaken(world, candidate, asker)) suggestions.push(candidate);
  }
  return suggestions;
}
