import { notifications } from '@/platform/kits/notifications';
import { videoService } from '@/platform/kits/videoService';

export function setFirebasePushListeners(): void {
  notifications.onPush((data) => videoService.handlePush(data));
}
