import { createChatSettings } from '../chat/state';
import { createAppSettings } from './appSettings';
import { interests, languages, pick } from './catalogue';
import { createWallet } from './payments';
import type { HostPerson, Person, World } from './types';

/** A customer who is through onboarding and meets no pop-up. */
export function createPerson(own: Pick<Person, 'id' | 'name' | 'mobile_no'> & Partial<Person>): Person {
  return {
    ...createAppSettings(!!own.host),
    user_id: own.id + 5000, // never equal, so that mixing the two up shows
    country: 'IN',
    user_type: 0,
    gender: 0,
    dob: null,
    description: null,
    profile_pic: null,
    avatar_id: null,
    interestIds: [],
    languageIds: [1],
    is_first_time_user: false,
    is_name_updated: true,
    is_profile_name_updated: false,
    acknowledged_community_guidelines: true,
    isUsernameEditable: true,
    wallet: createWallet(240, 3),
    viewedCoinsPerDiamond: null,
    chat: createChatSettings(),
    disciplinaryActions: [],
    passbook: [],
    host: null,
    practice: null,
    ...own,
  };
}

/** Somebody who has never been here: onboarding and every pop-up lie ahead. */
export function createNewCustomer(id: number, mobile_no: string): Person {
  const person = createPerson({
    id,
    mobile_no,
    name: `User${id}`,
    gender: null,
    languageIds: null,
    is_first_time_user: true,
    is_name_updated: false,
    acknowledged_community_guidelines: false,
    wallet: createWallet(0, 0),
  });
  Object.assign(person.offers, { pending: true, sticky: true });
  person.startUp.username_popup_config.home_screen.enabled = true;
  return person;
}

export const personWith = ({ people }: World, id: number | undefined) =>
  people.find((person) => person.id === id);

/** By which the chat and video services know them. */
export const streamIdOf = ({ user_id }: Pick<Person, 'user_id'>) => String(user_id);

export const personWithStreamId = ({ people }: World, id: unknown) =>
  people.find((person) => streamIdOf(person) === String(id));

export const isHost = (person: Person): person is HostPerson => person.host !== null;
export const isTherapist = (person: Person) => person.user_type === 2;

/** As others are told them. */
export const languagesOf = (person: Pick<Person, 'languageIds'>) =>
  pick(languages, person.languageIds ?? []).map(({ id, name }) => ({ id, name }));

/** The whole user record, as every login, status and profile answer carries it. */
export const userProfile = (person: Person) => ({
  id: person.id,
  user_id: person.user_id,
  stream_id: streamIdOf(person),
  name: person.name,
  verified: true,
  verification_status: 1,
  gender: person.gender,
  mobile_no: person.mobile_no,
  is_name_updated: person.is_name_updated,
  is_host: isHost(person),
  user_type: person.user_type,
  is_first_time_user: person.is_first_time_user,
  stream_token: `local-stream-token-${person.user_id}`,
  interests: pick(interests, person.interestIds),
  description: person.description,
  preferred_languages: person.languageIds && pick(languages, person.languageIds),
  country: person.country,
  profile_pic: person.profile_pic,
  avatar_id: person.avatar_id,
  dob: person.dob,
  is_profile_name_updated: person.is_profile_name_updated,
  acknowledged_community_guidelines: person.acknowledged_community_guidelines,
});
