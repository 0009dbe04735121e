import { Alert, Platform, ToastAndroid } from 'react-native';
import type { Dialogs } from './contract';
import { drawnDialogs } from './drawn';

export const dialogs: Dialogs = {
  // iOS has no toasts.
  toast: (text) =>
    Platform.OS === 'android' ? ToastAndroid.show(text, ToastAndroid.SHORT) : drawnDialogs.toast(text),
  alert: (title, message, choices) => Alert.alert(title, message, choices),
};
