import { navigateTo } from '@/core/navigation/navigationService';
import type { QuickHelpQuestion } from './questions';
import type { SupportEntity } from './types';

/** From any list of questions. A complaint that follows from the answer will be about `entity`. */
export const openAnswer = (
  { answer: description, ...question }: QuickHelpQuestion,
  context: { entity?: SupportEntity; source?: string },
) => navigateTo('QuickHelpOptionScreen', { ...question, description, ...context });
