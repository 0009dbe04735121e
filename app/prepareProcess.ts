import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { extraConfig, getEnvVars } from '@/core/env';
import { attempt } from '@/core/errors';
import { reloadAtEachChance } from '@/core/outdated';
import { registerAppKeepActiveService } from '@/features/session/keepActiveService';
import { dropLeftPushToken } from '@/features/session/leftPushToken';
import { leaveEndedLogin } from '@/features/session/logOut';
import { network } from '@/platform/kits/network';
import { screen } from '@/platform/kits/screen';
import { playAnimationsFrom } from '@/platform/views/animationAddress';
import { devOnly } from './devOnly';
import { plugInLogoutSteps } from './logoutSteps';
import { setFirebasePushListeners } from './pushListeners';

/** What must stand before anything is drawn: a push can start the process without ever showing a screen. */
export function prepareProcess(): void {
  if (extraConfig.disableLogs) {
    for (const level of ['log', 'info', 'warn', 'error'] as const) console[level] = () => {};
  }
  void attempt('Error setting the push listeners:', setFirebasePushListeners);
  void attempt('Error registering the foreground service:', registerAppKeepActiveService);
  plugInLogoutSteps();
  playAnimationsFrom(getEnvVars().ANIMATION_HOST_URLS);
  AppEventEmitter.on(EventEmitterEvents.LOGIN_ENDED, leaveEndedLogin);
  reloadAtEachChance();
  network.onConnection((isConnected) => {
    if (isConnected) void dropLeftPushToken();
  });
  void attempt('Error holding the launch screen:', () => screen.holdLaunchScreen());
  devOnly?.start();
  globalThis.WeakRef ??= StrongRef as unknown as WeakRefConstructor;
}

/** For runtimes without weak references: the target is simply never collected. */
class StrongRef<Target> {
  constructor(private readonly target: Target) {}

  deref() {
    return this.target;
  }
}
