import { pressOption, selectionOf, type Answer } from './answers';

test.each([
  ['a single choice moves', 1, [1, 2], [2]],
  ['a single choice stays when pressed again', 1, [2, 2], [2]],
  ['a full multiple choice takes no more', 3, [1, 2, 3, 4], [1, 2, 3]],
  ['taking one back makes room, at the end', 3, [1, 2, 3, 2, 4], [1, 3, 4]],
  ['a limit of 0 takes nothing', 0, [1], []],
])('%s', (_, optionSelectionLimit, presses, expected) => {
  const step = { id: 7, title: '', optionSelectionLimit, options: [] };
  const answers = presses.reduce<Answer[]>((before, option) => pressOption(before, step, option), []);
  expect(answers).toHaveLength(1);
  expect(selectionOf(answers, step)).toEqual(expected);
});
