import { Status } from '@/constants/enums';
import type { ProfileConfig } from '../profileConfig';
import { changesOf, mayBeSaved, type ProfileForm } from './profileForm';

const stored = { name: 'Arjun', description: 'Hello', interestIds: [2, 8] };
const formWith = (edits: Partial<ProfileForm>) => ({ ...stored, nameStatus: Status.IDLE, ...edits });
const firstAvatar = { id: 0, gender: 0, name: '', image: 'big', thumb_url: 'small' };

test.each<[string, Partial<ProfileForm>, object]>([
  ['a name found free', { name: 'Ravi', nameStatus: Status.SUCCESS }, { name: 'Ravi' }],
  ['no name that is not judged yet', { name: 'Ravi', description: 'Hi' }, { description: 'Hi' }],
  ['a cleared text', { description: '' }, { description: '' }],
  ['an iPhone’s apostrophe as a plain one', { description: 'I’m in' }, { description: "I'm in" }],
  ['no interests that only changed places', { interestIds: [8, 2] }, {}],
  ['interests in the order chosen', { interestIds: [8, 1] }, { interests: [8, 1] }],
  ['the avatar with the id 0', { newAvatar: firstAvatar }, { avatar_id: 0, avatar_thumb_url: 'small' }],
])('the changes hold %s', (_, edits, changes) => {
  expect(changesOf(formWith(edits), stored)).toStrictEqual(changes);
});

const noCapitals = { validations: [{ type: 'username', config: [{ regex: '[A-Z]' }] }] };

test.each<[string, boolean, Partial<ProfileForm>, ProfileConfig?, 'host'?]>([
  ['nothing changed', false, { interestIds: [2, 8] }, {}, undefined],
  ['a refused name', false, { nameStatus: Status.ERROR }, {}, undefined],
  ['a name of three letters', false, { name: 'Raj' }, {}, undefined],
  ['a forbidden name', false, {}, { ...noCapitals, isUsernameEditable: true }, undefined],
  ['a forbidden name that cannot be edited', true, {}, noCapitals, undefined],
  ['no interest', false, { interestIds: [] }, {}, undefined],
  ['five interests', false, { interestIds: [1, 2, 3, 4, 5] }, {}, undefined],
  ['five interests of six', true, { interestIds: [1, 2, 3, 4, 5] }, { interests: { max: 6 } }, undefined],
  ['a customer without a text', true, { description: '' }, {}, undefined],
  ['a host without a text', false, { description: '' }, {}, 'host'],
])('%s may be saved: %s', (_, expected, edits, config, role) => {
  const form = formWith({ interestIds: [1], ...edits });
  expect(mayBeSaved(form, stored, config, role === 'host')).toBe(expected);
});
