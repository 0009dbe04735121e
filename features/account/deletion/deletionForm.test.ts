import { canDelete, toggleReason, type DeletionForm } from './deletionForm';

/** A number presses that reason, a text is typed. */
const after = (steps: (number | string)[]) =>
  steps.reduce<DeletionForm>(
    (form, step) => (typeof step === 'number' ? toggleReason(form, step) : { ...form, description: step }),
    { reasons: [], description: '' },
  );

test.each([
  ['reasons keep the order of their choice', [3, 2, 4, 2], [3, 4], '', true],
  ['none is too few', [2, 2], [], '', false],
  ['reason 1 stands alone, and needs a text', [2, 3, 1], [1], '', false],
  ['a space is a text', [1, ' '], [1], ' ', true],
  ['the text outlasts deselecting', [1, 'why', 1, 1], [1], 'why', true],
  ['but not another reason', [1, 'why', 1, 4, 1], [1], '', false],
])('%s', (_, steps, reasons, description, isReady) => {
  expect(after(steps)).toEqual({ reasons, description });
  expect(canDelete(after(steps))).toBe(isReady);
});
