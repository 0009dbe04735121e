import { handleCampaignPush, passTokenToCampaigns } from '@/analytics/campaignPushes';
import { notifications } from '@/platform/kits/notifications';
import { videoService } from '@/platform/kits/videoService';

export function setFirebasePushListeners(): void {
  notifications.onPush(async (data) => {
    handleCampaignPush(data);
    await videoService.handlePush(data);
  });
  notifications.onNewToken((token) => passTokenToCampaigns(token));
}
