import { AppState } from 'react-native';
import { createStore, useStore } from 'zustand';
import { chatClient } from '@/core/chatClient';
import { network } from '@/platform/kits/network';

const connection = createStore(() => ({ isOnline: false, connectionCount: 0 }));

/** Nothing that happened in a gap is repeated: whoever shows chat data asks again when `connectionCount` changes. */
export const useChatConnection = () => useStore(connection);

/**
 * Closes the connection in the background, where the person shall count as away and get pushes, and without a network.
 * Opens it again afterwards. Returns the function that ends this.
 */
export function pauseWhileAway(): () => void {
  const isInBackground = () => AppState.currentState === 'background';

  const stopEvents = chatClient.onEvent((event) => {
    if (event.type !== 'connection') return;
    const { isOnline } = event;
    connection.setState(({ connectionCount }) => ({
      isOnline,
      connectionCount: connectionCount + Number(isOnline),
    }));
    if (isOnline && isInBackground()) chatClient.pause();
  });
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'background') chatClient.pause();
    if (state === 'active') chatClient.resume();
  });
  const stopNetwork = network.onConnection((isConnected) => {
    // A socket that is cut off doesn't notice for half a minute.
    if (!isConnected) chatClient.pause();
    else if (!isInBackground()) chatClient.resume();
  });

  return () => {
    stopEvents();
    appState?.remove();
    stopNetwork();
  };
}
