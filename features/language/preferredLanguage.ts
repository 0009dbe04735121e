import { STORAGE_KEYS } from '@/constants/storageKeys';
import type { PreferredLanguage } from '@/core/models/user';
import { saveData } from '@/core/storage/storage';
import type { Language } from '@/libs/language-settings';

export const buildPreferredLanguage = (language: Language): PreferredLanguage => ({
  id: Number(language.id),
  name: language.name,
  selected_image: language.selectedImage,
  unselected_image: language.unselectedImage,
});

export const saveLanguageToStorage = (languages: PreferredLanguage[]) =>
  saveData(STORAGE_KEYS.PREFERRED_LANGUAGES, languages);
