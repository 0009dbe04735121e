/** Resolves to the response, and rejects with an error that carries the failed one under `response`. */
export type LanguageClient = (request: {
  method: 'get' | 'patch';
  url: string;
  data?: unknown;
}) => Promise<{ data: unknown }>;

interface Paths {
  languages: string;
  /** The user's id and a slash are appended. */
  updateLanguage: string;
}

export interface LanguageApiConfig {
  client: LanguageClient;
  paths: Paths;
}

export function createAppConfig(
  client: LanguageClient,
  brand: string,
  overrides?: Partial<Paths>,
): LanguageApiConfig {
  const paths = { languages: `${brand}/onboarding/languages/`, updateLanguage: `${brand}/profile/` };
  return { client, paths: { ...paths, ...overrides } };
}

export const createMivoConfig = (client: LanguageClient, overrides?: Partial<Paths>) =>
  createAppConfig(client, 'mivo', overrides);

export const createTavunConfig = (client: LanguageClient, overrides?: Partial<Paths>) =>
  createAppConfig(client, 'tavun', overrides);
