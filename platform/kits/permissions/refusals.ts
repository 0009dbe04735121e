import { PermissionsAndroid, Platform, TurboModuleRegistry, type TurboModule } from 'react-native';
import type { Permission, PermissionStatus } from './contract';

/** React Native's own wrapper keeps this method to itself. */
interface AndroidsPermissions extends TurboModule {
  shouldShowRequestPermissionRationale(permission: string): Promise<boolean>;
}

const { CAMERA, RECORD_AUDIO } = PermissionsAndroid.PERMISSIONS;
const names: Partial<Record<Permission, string>> = { camera: CAMERA, microphone: RECORD_AUDIO };

/**
 * Whether somebody has refused what isn't granted. On Android, Expo's modules also say "denied" once a grant for "Only this
 * time" has run out, and after a question that was closed without an answer. The system knows better: only after a refusal
 * would it have the app give its reasons.
 */
export async function correctRefusal(
  permission: Permission,
  status: PermissionStatus,
): Promise<PermissionStatus> {
  const name = names[permission];
  if (status === 'granted' || !name || Platform.OS !== 'android') return status;
  const wasRefused = await TurboModuleRegistry.getEnforcing<AndroidsPermissions>('PermissionsAndroid')
    .shouldShowRequestPermissionRationale(name)
    .catch(() => true); // it can't say without a screen
  return wasRefused ? 'denied' : 'undetermined';
}
