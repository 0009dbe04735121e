import { Dimensions } from 'react-native';
import { device } from '@/platform/kits/device';
import { links } from '@/platform/kits/links';
import { network } from '@/platform/kits/network';
import { attempt } from '../errors';

/**
 * For pictures and letters that are larger on a larger phone; on a tablet they are as on the largest. It stays as it was at
 * the start, so whatever must fit the window asks `useColumnWidth`.
 */
export const PHONE_WIDTH = Math.min(Dimensions.get('window').width, 430);

export const isIOS = () => device.os() === 'ios';
export const isAndroid = () => device.os() === 'android';

export const vibrate = () => device.vibrate(50);

export const openAppSettings = () => void attempt('Error opening settings:', () => links.openAppSettings());

export const checkInternetConnection = async () => (await network.state()).isConnected;
