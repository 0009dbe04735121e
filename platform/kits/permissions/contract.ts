/** Bluetooth is Android's permission to connect to a headset, known from API level 31 on. */
export type Permission = 'camera' | 'microphone' | 'notifications' | 'bluetooth' | 'location' | 'tracking';

export type PermissionStatus = 'granted' | 'denied' | 'undetermined';

export interface Permissions {
  /** On Android "undetermined" too after a refusal for good: the system then answers a request without a dialog. */
  status(permission: Permission): Promise<PermissionStatus>;
  /** Shows the system's dialog, if the system still offers one. */
  request(permission: Permission): Promise<PermissionStatus>;
  /** Android only: both in one request. */
  requestMicrophoneAndCamera(): Promise<{ microphone: PermissionStatus; camera: PermissionStatus }>;
}
