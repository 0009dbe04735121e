import type { NavigationAction } from '@react-navigation/native';
import { renewAction } from '@/core/navigation/guardedRouter';

/**
 * After a ticket has changed: goes back to the help home, which is opened anew and so loads again. Safe to call after an
 * `await`: from a screen that has been left it does nothing, and what lies above the caller stays.
 */
export const returnToHelpHome = (navigation: { dispatch(action: NavigationAction): void }) =>
  navigation.dispatch(renewAction('HelpAndSupportCategoryScreen'));
