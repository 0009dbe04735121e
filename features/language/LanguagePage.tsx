import { Strings } from '@/constants/strings';
import {
  LanguageSettings,
  type LanguageSettingsActions,
  type LanguageSettingsEvents,
  type LanguageSettingsState,
} from '@/libs/language-settings';
import { Layout } from '@/ui/Layout';
import { languageTheme } from '@/ui/theme/languageTheme';

export interface LanguageSelection {
  state: LanguageSettingsState;
  actions: LanguageSettingsActions;
  eventsActions: LanguageSettingsEvents;
  reload: () => void;
}

/** The library's screen in this app's look and words. */
export function LanguagePage({
  ctaButtonText,
  reload,
  ...inputs
}: LanguageSelection & { ctaButtonText: string }) {
  return (
    <Layout applyPaddingBottom>
      <LanguageSettings
        {...inputs}
        theme={languageTheme}
        config={{
          title: Strings.LANGUAGE_SELECTION_TITLE,
          subtitle: Strings.LANGUAGE_SELECTION_SUBTITLE,
          showBackButton: true,
          ctaButtonText,
          retry: { title: Strings.TRY_AGAIN, onPress: reload },
        }}
      />
    </Layout>
  );
}
