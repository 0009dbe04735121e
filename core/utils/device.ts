import { Dimensions } from 'react-native';
import { device } from '@/platform/kits/device';
import { links } from '@/platform/kits/links';
import { network } from '@/platform/kits/network';
import { attempt } from '../errors';

/** As at the start of the app; they don't follow a rotation. */
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = Dimensions.get('window');

export const isIOS = () => device.os() === 'ios';
export const isAndroid = () => device.os() === 'android';

export const vibrate = () => device.vibrate(50);

export const openAppSettings = () => void attempt('Error opening settings:', () => links.openAppSettings());

export const checkInternetConnection = async () => (await network.state()).isConnected;
