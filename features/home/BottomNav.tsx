import PlaceholderScreen from '@/ui/PlaceholderScreen';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { StartUpConfigRenderer } from '../account/StartUpConfigRenderer';
import { useOpenPendingLink } from './useOpenPendingLink';

export default function BottomNav() {
  useOpenPendingLink();
  return (
    <ScreenCapturePrevent>
      <PlaceholderScreen />
      <StartUpConfigRenderer />
    </ScreenCapturePrevent>
  );
}
