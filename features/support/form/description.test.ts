import { normalizeSpaces } from './description';

test.each([
  ['two  blanks', 'two blanks'],
  ['two\n\nline breaks and a \t tab', 'two line breaks and a tab'],
  ['one\nline break', 'one\nline break'],
  ['Noooo!!!', 'Noo!!'],
  ['a run of  blanks between  a    a', 'a run of blanks between a a'],
  ['I paid 5000 on 11/11/2111, order 70001', 'I paid 5000 on 11/11/2111, order 70001'],
  ['₹५००० गए', '₹५००० गए'],
  ['😀😀😀😀', '😀😀😀😀'],
  [' untrimmed ', ' untrimmed '],
])('%j is tidied, and tidied again stays', (text, tidied) => {
  expect(normalizeSpaces(text)).toBe(tidied);
  expect(normalizeSpaces(tidied)).toBe(tidied);
});
