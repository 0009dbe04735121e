import { panCheck, validateName, validatePanNumber, validateUPI } from './fieldRules';

test.each([
  ['a PAN', validatePanNumber, ['ABCDE1234F'], ['abcde1234f', 'ABCDE1234', 'ABCDE1234FG']],
  ['a half-typed PAN', panCheck, ['', 'ab_1'], ['AB 1', 'AB-1']],
  ['a name', validateName, ['Asha Rao'], ['', 'Asha 2']],
  ['a UPI address', validateUPI, ['a.b_c-1@ok.bank'], ['', 'a b@bank', 'asha@bank\n', 'asha', 'a@b_c']],
])('%s', (_, isValid, good, bad) => {
  expect([...good, ...bad].filter((text) => isValid(text))).toEqual(good);
});
