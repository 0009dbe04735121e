import { Redirect } from '@/constants/routes';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import type { UserProfile } from '@/core/models/user';
import { queryClient } from '@/core/query/queryClient';
import { globalValues, resetAllGlobalState, setGlobalValues } from '@/core/state/globalValues';
import { changePerson } from '@/core/state/person';
import { fetchDataWithoutParse, saveData } from '@/core/storage/storage';
import { saveUserData } from '@/core/storage/userData';
import { textOf } from '@/core/utils/values';
import { dropLeftPushToken } from './leftPushToken';
import { forgetStoredPerson, inSessionOrder, leaveOutsideServices } from './logOut';

/**
 * Stores a login answer and the route that the app starts at from now on; an unusable answer throws and changes nothing.
 *
 * Empty fields never overwrite stored ones. So where somebody else's record is left, that person is logged out first.
 * The same person's login may come twice: by the typed code, and by Firebase's own verification.
 */
export const storeLogin = (profile: UserProfile, firstRoute: string) =>
  inSessionOrder(async () => {
    if (!textOf(profile.id) || !textOf(profile.jwt?.access))
      throw new Error('The login has no id or no token');

    const lastId = await fetchDataWithoutParse(STORAGE_KEYS.ID);
    if (lastId === String(profile.id)) {
      await save(profile, firstRoute);
    } else {
      await (lastId === null ? dropLeftPushToken() : leaveOutsideServices());
      await changePerson(async () => {
        if (lastId !== null) await forgetLastPerson();
        await save(profile, firstRoute);
      });
    }
  });

async function save(profile: UserProfile, firstRoute: string) {
  await saveUserData(profile);
  await saveData(STORAGE_KEYS.INITIAL_ROUTE_NAME, firstRoute);
}

async function forgetLastPerson() {
  await forgetStoredPerson();
  const link = globalValues.getState().triggeredDeeplink;
  resetAllGlobalState();
  // A link that waits was opened by whoever signs in now; only a chat is the last person's.
  if (link?.screen !== Redirect.CHAT) setGlobalValues({ triggeredDeeplink: link });
  queryClient.clear();
}
