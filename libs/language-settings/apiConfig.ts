import type { LibraryClient } from '../requests';

interface Paths {
  languages: string;
  /** The user's id and a slash are appended. */
  updateLanguage: string;
}

export interface LanguageApiConfig {
  client: LibraryClient;
  paths: Paths;
}

export function createAppConfig(
  client: LibraryClient,
  brand: string,
  overrides?: Partial<Paths>,
): LanguageApiConfig {
  const paths = { languages: `${brand}/onboarding/languages/`, updateLanguage: `${brand}/profile/` };
  return { client, paths: { ...paths, ...overrides } };
}

export const createMivoConfig = (client: LibraryClient, overrides?: Partial<Paths>) =>
  createAppConfig(client, 'mivo', overrides);

export const createTavunConfig = (client: LibraryClient, overrides?: Partial<Paths>) =>
  createAppConfig(client, 'tavun', overrides);
