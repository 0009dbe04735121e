// Everything that makes or shows a call, as one lazily loaded module. So a waiting screen turns into the next
// without a blank frame. Import it with `import()` only.
export { CallScreen } from '@/features/calls/CallScreen';
export { TavunRingingCallContent } from '@/features/calls/incoming/TavunRingingCallContent';
export { ConnectingScreenTest } from '@/features/calls/outgoing/ConnectingScreenTest';
export { FindingRandomHostTest } from '@/features/calls/outgoing/FindingRandomHostTest';
export { FindNewHostScreen } from '@/features/calls/outgoing/FindNewHostScreen';
export { NoRandomHostFoundScreen } from '@/features/calls/outgoing/NoRandomHostFoundScreen';
export { FindRandomTherapist } from '@/features/therapy/call/FindRandomTherapist';
export { TherapistCallScreen } from '@/features/therapy/call/TherapistCallScreen';
export { TherapistRandomCallScreen } from '@/features/therapy/call/TherapistRandomCallScreen';
export { TherapistRejoinCallScreen } from '@/features/therapy/call/TherapistRejoinCallScreen';
