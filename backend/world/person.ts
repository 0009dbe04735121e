import { createChatSettings } from '../chat/state';
import { interests, languages, pick } from './catalogue';
import type { HostPerson, Person } from './types';

/** A customer who is through onboarding and meets no pop-up. */
export function createPerson(own: Pick<Person, 'id' | 'name' | 'mobile_no'> & Partial<Person>): Person {
  const noPopUp = () => ({ enabled: false, daily_show_count: 1 });
  return {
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
    verification_status: 1,
    is_first_time_user: false,
    is_name_updated: true,
    is_profile_name_updated: false,
    acknowledged_community_guidelines: true,
    app_version_name: null,
    app_version_code: null,
    isUsernameEditable: true,
    wallet: wallet(240, 3),
    offers: {
      version: 'v2',
      pending: false,
      popUpCount: 2,
      sticky: false,
      walletBanners: true,
      onLowBalance: false,
      viewedIds: [],
    },
    viewedCoinsPerDiamond: null,
    chat: createChatSettings(),
    disciplinaryActions: [],
    startUp: {
      force_logout: false,
      screen_config: null,
      username_popup_config: {
        home_screen: noPopUp(),
        chat_screen: noPopUp(),
        therapist_feed_screen: noPopUp(),
      },
      initialize_chat_sdk: true,
      is_chat_enabled: true,
      therapist_config: {
        is_enabled: false,
        is_blocking_enabled: true,
        is_reporting_enabled: true,
        feed_polling_interval_in_secs: 20,
      },
      feed: {
        tabs: [
          { type: 'buddy', name: 'Buddies' },
          { type: 'therapist', name: 'Therapists' },
        ],
      },
    },
    deviceSampling: {
      is_enabled: false,
      data: {
        performance_thresholds: { memory: {}, battery: {}, cpu: {}, network: {}, storage: {} },
        weightage: {},
        global_sample_interval_secs: 15,
        call_sample_interval_secs: 3,
        call_data_sampling_duration_secs: 20,
      },
    },
    menu: {
      enable_language_change: !own.host,
      certification_tab: { is_visible: !!own.host, badge: { is_visible: !!own.host, text: 'New' } },
    },
    practice: null,
    passbook: [],
    host: null,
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
    wallet: wallet(0, 0),
  });
  Object.assign(person.offers, { pending: true, sticky: true });
  person.startUp.username_popup_config.home_screen.enabled = true;
  return person;
}

export const wallet = (balance: number, recharge_count: number) => ({
  balance,
  recharge_count,
  minimum_balance_required: 50,
  minimum_balance_required_for_therapy: 300,
});

export const isHost = (person: Person): person is HostPerson => person.host !== null;
export const isTherapist = (person: Person) => person.user_type === 2;

/** As others are told them. */
export const languagesOf = (person: Pick<Person, 'languageIds'>) =>
  pick(languages, person.languageIds ?? []).map(({ id, name }) => ({ id, name }));

/** The whole user record, as every login, status and profile answer carries it. */
export const userProfile = (person: Person) => ({
  id: person.id,
  user_id: person.user_id,
  stream_id: String(person.user_id),
  name: person.name,
  verified: person.verification_status === 1,
  verification_status: person.verification_status,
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
