export interface Step {
  id: number;
  title: string;
  /** 1 makes it a single choice; any other is the most that may be chosen. */
  optionSelectionLimit: number;
  options: { id: number; title: string }[];
}

export interface Answer {
  question_id: number;
  /** In the order in which they were chosen. */
  selected_option_ids: number[];
}

export const isMultiSelect = (step: Step) => step.optionSelectionLimit !== 1;

export const selectionOf = (answers: Answer[], step: Step) =>
  answers.find(({ question_id }) => question_id === step.id)?.selected_option_ids ?? [];

function selectionAfter(selected: number[], step: Step, optionId: number) {
  if (!isMultiSelect(step)) return [optionId];
  if (selected.includes(optionId)) return selected.filter((id) => id !== optionId);
  return selected.length < step.optionSelectionLimit ? [...selected, optionId] : selected;
}

/** The answers after a press on an option. A question keeps its place among them. */
export function pressOption(answers: Answer[], step: Step, optionId: number): Answer[] {
  const selected_option_ids = selectionAfter(selectionOf(answers, step), step, optionId);
  const answer = { question_id: step.id, selected_option_ids };
  const place = answers.findIndex(({ question_id }) => question_id === step.id);
  return place < 0 ? [...answers, answer] : answers.map((old, at) => (at === place ? answer : old));
}
