import { screensOf } from './screensOf';

export const callScreen = screensOf(() => import('./callScreens'));
