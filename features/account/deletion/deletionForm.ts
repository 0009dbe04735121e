/** The server's id of the reason that stands alone and needs a description. */
const DESCRIBED_REASON = 1;

export const DESCRIPTION_LIMIT = 250;

export interface DeletionForm {
  /** In the order in which they were chosen. */
  reasons: number[];
  description: string;
}

export const needsDescription = ({ reasons }: DeletionForm) => reasons.includes(DESCRIBED_REASON);

export const isExcluded = (form: DeletionForm, id: number) =>
  needsDescription(form) && id !== DESCRIBED_REASON;

export function toggleReason({ reasons, description }: DeletionForm, id: number): DeletionForm {
  const isChosen = reasons.includes(id);
  if (id === DESCRIBED_REASON) return { reasons: isChosen ? [] : [id], description };
  return { reasons: isChosen ? reasons.filter((other) => other !== id) : [...reasons, id], description: '' };
}

export const canDelete = (form: DeletionForm) =>
  needsDescription(form) ? form.description !== '' : form.reasons.length > 0;
