import type { Backend } from '@/backend/createBackend';
import type { Who } from '@/backend/world/cast';
import { withAddresses } from '@/backend/http/addresses';
import { userProfile } from '@/backend/world/person';

export const PROTECTED = 'protected:';
const credentials = ['access', 'refresh', 'stream_token', 'chat_token'];

export type Stored = Record<string, unknown>;

/** What a login leaves on the device, with tokens that the back end knows. */
export function storedSession(backend: Backend, who: Who): Stored {
  const {
    gender,
    user_type,
    is_first_time_user,
    profile_pic,
    dob,
    avatar_id: _,
    ...same
  } = withAddresses(userProfile(backend.person(who)), backend.url);
  const onboardingStep = gender === null ? 'GenderSelectionScreen' : 'LanguageSelectionScreen';
  return {
    ...same,
    ...backend.signIn(who),
    gender: gender === null ? null : ['Male', 'Female'][gender],
    is_therapist: user_type === 2,
    is_first_user: is_first_time_user,
    avatar_thumb_url: profile_pic,
    date_of_birth: dob,
    preferred_languages: same.preferred_languages ?? [],
    app_version_name: '1.0.0',
    app_version_code: 1,
    initial_route_name: gender !== null && same.preferred_languages ? 'HomeScreen' : onboardingStep,
  };
}

export const seenHints = (): Stored => ({
  tooltip_viewed: {
    WALLET_BALANCE_FTUE: true,
    TOGGLE_AVAILABILITY: true,
    SWITCH_VIDEO_CALL_FTUE: true,
    EDIT_PROFILE_TOOLTIP: true,
  },
  Chat_tooltip: { viewed: true, tapped: false },
  certified_badge_shown: true,
  viewed_daily_guideline_reminder: new Date().toISOString().slice(0, 10),
});

/** As the browser keeps them. Null leaves a key out. */
export const toLocalStorage = (stored: Stored) =>
  Object.entries(stored)
    .filter(([, value]) => value != null)
    .map(([key, value]) => ({
      name: credentials.includes(key) ? PROTECTED + key : key,
      value: typeof value === 'string' ? value : JSON.stringify(value),
    }));

/** As the app reads them: credentials under their plain names, JSON parsed. */
export const fromLocalStorage = (entries: [string, string][]): Record<string, any> =>
  Object.fromEntries(entries.map(([key, text]) => [key.replace(PROTECTED, ''), parse(text)]));

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
