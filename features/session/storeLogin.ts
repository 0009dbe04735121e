import { Redirect } from '@/constants/routes';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import type { UserProfile } from '@/core/models/user';
import { queryClient } from '@/core/query/queryClient';
import { globalValues, resetAllGlobalState, setGlobalValues } from '@/core/state/globalValues';
import { fetchDataWithoutParse, saveData } from '@/core/storage/storage';
import { genderNameOf, saveUserData } from '@/core/storage/userData';
import { takeTurns } from '@/core/utils/takeTurns';
import { forgetPersonOnDevice } from './logOut';

/**
 * Stores a login answer and the route that the app starts at from now on; an unusable answer throws and changes nothing.
 *
 * A session that merely expired leaves its person's record behind, and empty fields never overwrite stored ones. So
 * when somebody else signs in, the last person is logged out first.
 *
 * A typed code and Firebase's own verification can both answer; the second's clean-up must not wipe the first's login.
 */
export const storeLogin = takeTurns(store);

async function store(profile: UserProfile, firstRoute: string) {
  genderNameOf(profile);
  const lastId = await fetchDataWithoutParse(STORAGE_KEYS.ID);
  if (profile.jwt && lastId !== null && lastId !== String(profile.id)) {
    await forgetPersonOnDevice();
    const link = globalValues.getState().triggeredDeeplink;
    resetAllGlobalState();
    // A link that waits was opened by whoever signs in now; only a chat is the last person's.
    if (link?.screen !== Redirect.CHAT) setGlobalValues({ triggeredDeeplink: link });
    queryClient.clear();
  }
  await saveUserData(profile);
  await saveData(STORAGE_KEYS.INITIAL_ROUTE_NAME, firstRoute);
  // What failed with the expired tokens and outlives the screens would not be asked for again.
  void queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });
}
