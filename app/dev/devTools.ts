import { Dimensions } from 'react-native';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { apiClient } from '@/core/http/apiClient';
import { retryPace } from '@/core/http/retries';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { navigationRef } from '@/core/navigation/navigationService';
import { queryClient } from '@/core/query/queryClient';
import { RemoteConfigService } from '@/core/remoteConfig';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';

const tools = {
  navigationRef,
  apiClient,
  retryingApiClient,
  queryClient,
  AppEventEmitter,
  RemoteConfigService,
  globalContext: globalValues.getState,
  setGlobalValues,
};

declare global {
  /** A way into the running app, for journeys and the browser's console. */
  var devTools: typeof tools;
  /** Set by journeys before the page loads, so that retries take milliseconds. */
  var retryPaceFactor: number | undefined;
  /** Likewise, together with larger letters. */
  var letterScale: number | undefined;
}

export function exposeDevTools(): void {
  globalThis.devTools = tools;
  retryPace.factor = globalThis.retryPaceFactor ?? 1;
  if (globalThis.letterScale) tellLetterScale(globalThis.letterScale);
}

/** Browsers know no such setting. */
function tellLetterScale(fontScale: number) {
  const tell = ({ window }: { window: object }) => void Object.assign(window, { fontScale });
  tell({ window: Dimensions.get('window') });
  Dimensions.addEventListener('change', tell); // the first to hear of a change
}
