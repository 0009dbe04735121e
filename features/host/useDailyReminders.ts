import { useEffect, useState } from 'react';
import {
  handleDailyReminderGuidelinesViewed,
  shouldShowDailyReminderGuidelines,
} from '../guidelines/dailyReminder';

type Reminders = 'checking' | 'due' | 'agreedNow' | 'agreedEarlier';

export function useDailyReminders(onAgreed: () => void) {
  const [reminders, setReminders] = useState<Reminders>('checking');

  useEffect(() => {
    void shouldShowDailyReminderGuidelines().then((isDue) => setReminders(isDue ? 'due' : 'agreedEarlier'));
  }, []);

  function handleGuidelineAgreement() {
    setReminders('agreedNow');
    onAgreed();
    void handleDailyReminderGuidelinesViewed();
  }

  return { reminders, handleGuidelineAgreement };
}
