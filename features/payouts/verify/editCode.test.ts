import { editCode } from './editCode';

test.each([
  ['a digit is typed', '12', 2, '3', '123', 3],
  ['the last digit is typed', '12345', 5, '6', '123456', 5],
  ['a digit far behind the others joins them', '1', 4, '2', '12', 5],
  ['a box is emptied: the later digits move up', '123456', 2, '', '12456', undefined],
  ['a second digit goes into the next box', '123', 1, '29', '129', 3],
  ['a whole code is pasted', '', 0, '123456', '123456', 5],
  ['a paste ends with the last box', '123', 3, '4567', '123456', 5],
])('%s', (_, code, box, text, next, goesOnFrom) => {
  expect(editCode(code, box, text, 6)).toEqual(goesOnFrom === undefined ? [next] : [next, goesOnFrom]);
});
