import { useEffect, useState } from 'react';
import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useGlobalContext } from '@/core/state/GlobalContext';
import {
  handleDailyReminderGuidelinesViewed,
  shouldShowDailyReminderGuidelines,
} from '../guidelines/dailyReminder';

type Reminders = 'checking' | 'due' | 'agreedNow' | 'agreedEarlier';

export function useDailyReminders(onAgreed: () => void) {
  const { rechargeCount } = useGlobalContext('rechargeCount');
  const [reminders, setReminders] = useState<Reminders>('checking');

  useEffect(() => {
    void shouldShowDailyReminderGuidelines().then((isDue) => setReminders(isDue ? 'due' : 'agreedEarlier'));
  }, []);

  function handleGuidelineAgreement() {
    logTapEvent(AnalyticsConstants.TAP_AGREE_CTA, {
      [AnalyticsConstants.SCREEN_NAME]: AnalyticsConstants.HOME_SCREEN,
      [AnalyticsConstants.RECHARGE_COUNT]: rechargeCount,
    });
    setReminders('agreedNow');
    onAgreed();
    void handleDailyReminderGuidelinesViewed();
  }

  return { reminders, handleGuidelineAgreement };
}
