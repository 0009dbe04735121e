import type { CallContentProps, CameraViewProps, ParticipantViewProps, VideoScopeProps } from './views.types';

export const VideoScope = ({ children }: VideoScopeProps) => children;
export const CallContent = (_props: CallContentProps) => null;
export const ParticipantView = (_props: ParticipantViewProps) => null;
export const CameraView = ({ fallback }: CameraViewProps) => fallback;
export const useIsInPiPMode = () => false;
