import type { NavigationAction } from '@react-navigation/native';
import { renewAction } from '@/core/navigation/guardedRouter';

/**
 * For a screen whose ticket has changed: leads back to the help home, opened anew so that it loads again. Ask nothing
 * before it: a screen that has gone leads nowhere, and what covers the sender stays.
 */
export const returnToHelpHome = (navigation: { dispatch(action: NavigationAction): void }) =>
  navigation.dispatch(renewAction('HelpAndSupportCategoryScreen'));
