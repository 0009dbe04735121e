import { textOf } from '../requests';
import type { Language } from './types';

interface ServerLanguage {
  id?: number | string | null;
  name?: string | null;
  selected_image?: string | null;
  unselected_image?: string | null;
}

export type LanguagesAnswer = { languages?: ServerLanguage[] | null } | null | undefined;
export type UpdateAnswer = { message?: string; language?: ServerLanguage | null } | null | undefined;

export const transformLanguageItem = (item: ServerLanguage): Language => ({
  id: String(item.id ?? ''),
  name: textOf(item.name) ?? '',
  selectedImage: textOf(item.selected_image) ?? '',
  unselectedImage: textOf(item.unselected_image) ?? '',
});

export const transformFetchLanguages = (body: LanguagesAnswer) => ({
  languages: Array.isArray(body?.languages) ? body.languages.filter(Boolean).map(transformLanguageItem) : [],
});

export const transformUpdateLanguage = (body: UpdateAnswer) => ({
  message: body?.message,
  language: body?.language ? transformLanguageItem(body.language) : undefined,
});
