// A default import loads its package at once; under a name, it is loaded when first used. For phone halves only.
export { default as notifee } from 'react-native-notify-kit';
