import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CTAButton } from './components/CTAButton';
import { EmptyState } from './components/EmptyState';
import { Header } from './components/Header';
import { LanguageItem } from './components/LanguageItem';
import { LoadingState } from './components/LoadingState';
import { Strings } from './strings';
import { LanguageThemeProvider, useLanguageTheme, type LanguageTheme } from './theme';
import type {
  LanguageSettingsActions,
  LanguageSettingsConfig,
  LanguageSettingsEvents,
  LanguageSettingsState,
} from './types';

interface LanguageSettingsScreenProps {
  state: LanguageSettingsState;
  actions: LanguageSettingsActions;
  eventsActions?: LanguageSettingsEvents;
  config?: LanguageSettingsConfig;
}

/** A whole screen for choosing one language. It keeps no selection: it draws `state` and reports taps to `actions`. */
export const LanguageSettings = ({
  theme,
  ...screen
}: LanguageSettingsScreenProps & { theme: LanguageTheme }) => (
  <LanguageThemeProvider theme={theme}>
    <LanguageSettingsScreen {...screen} />
  </LanguageThemeProvider>
);

function LanguageSettingsScreen({
  state,
  actions,
  eventsActions = {},
  config = {},
}: LanguageSettingsScreenProps) {
  const { styles } = useLanguageTheme().theme;
  const { languages, selectedLanguageId, previousLanguageId, isLoading, isUpdating } = state;
  const { handleLanguageSelect, handleContinuePress, handleBackPress } = actions;
  const { trackScreenMounted, trackLoadingStateChange, trackLanguageSelect } = eventsActions;
  const title = config.title ?? Strings.SELECT_LANGUAGE;
  const hasNewChoice = selectedLanguageId !== null && selectedLanguageId !== previousLanguageId;

  useEffect(() => {
    trackScreenMounted?.();
  }, [trackScreenMounted]);

  useEffect(() => {
    trackLoadingStateChange?.(isLoading || isUpdating);
  }, [isLoading, isUpdating, trackLoadingStateChange]);

  function select(id: string) {
    handleLanguageSelect(id);
    const language = languages.find((candidate) => candidate.id === id);
    if (language) trackLanguageSelect?.(language);
  }

  function goOn() {
    handleContinuePress();
    eventsActions.trackContinuePressed?.();
  }

  function goBack() {
    handleBackPress();
    eventsActions.trackBackPressed?.();
  }

  return (
    <View style={styles.container}>
      <Header
        title={title}
        subtitle={config.subtitle ?? Strings.CHOOSE_PREFERRED_LANGUAGE}
        showBackButton={config.showBackButton}
        onBackPress={goBack}
      />
      <View style={styles.languageContainer}>
        {isLoading ? (
          <LoadingState />
        ) : languages.length === 0 ? (
          <EmptyState
            message={state.hasFailed ? Strings.UNABLE_TO_FETCH_LANGUAGES : Strings.NO_LANGUAGES}
            retry={config.retry}
          />
        ) : (
          <ScrollView
            role="radiogroup"
            aria-label={title}
            showsVerticalScrollIndicator={false}
            style={own.list}
            contentContainerStyle={styles.listContainer}
          >
            {languages.map((language) => (
              <LanguageItem
                key={language.id}
                language={language}
                isSelected={language.id === selectedLanguageId}
                onSelect={select}
              />
            ))}
          </ScrollView>
        )}
      </View>
      <View style={styles.buttonContainer}>
        <CTAButton
          isEnabled={hasNewChoice && !isLoading && !isUpdating}
          isUpdating={isUpdating}
          buttonText={config.ctaButtonText ?? Strings.CONTINUE}
          onPress={goOn}
        />
      </View>
    </View>
  );
}

const own = StyleSheet.create({ list: { alignSelf: 'stretch' } });
