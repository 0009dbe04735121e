import { crashReports } from '@/platform/kits/crashReports';
import type { Country } from './countries';

/** Marks a main step of the sign-in as a report without a crash. The country is all that it says about the person. */
export function recordStep(step: string, { cca2 }: Country, detail?: string): void {
  crashReports.recordError(new Error(step), `country - ${cca2}${detail ? `, ${detail}` : ''}`);
}
