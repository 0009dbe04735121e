import HyperSdkReact from 'hyper-sdk-react';
import { NativeEventEmitter, NativeModules, Platform } from 'react-native';
import type { Juspay, JuspayEvent } from './contract';

function readEvent(text: unknown): JuspayEvent {
  try {
    return { ...JSON.parse(String(text)) };
  } catch {
    return {};
  }
}

export const juspay: Juspay = {
  async initialise(prefetch, initiate) {
    HyperSdkReact.preFetch(JSON.stringify(prefetch));
    HyperSdkReact.createHyperServices();
    const isReady = await HyperSdkReact.isInitialised();
    if (!isReady) HyperSdkReact.initiate(JSON.stringify(initiate));
    return { isReady };
  },
  process: (payload) => HyperSdkReact.process(JSON.stringify(payload)),
  onEvent(listener) {
    const events = new NativeEventEmitter(NativeModules.HyperSdkReact);
    const subscription = events.addListener('HyperEvent', (text) => listener(readEvent(text)));
    return () => subscription.remove();
  },
  // iOS has no such method.
  handleBackPress: () => Platform.OS === 'android' && HyperSdkReact.onBackPressed(),
  terminate: () => HyperSdkReact.terminate(),
};
