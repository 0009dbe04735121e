import { checkPatterns, maxInterestsOf, ruleLinesOf, type ProfileConfig } from './profileConfig';

const config: ProfileConfig = {
  validations: [
    { type: 'aboutYou', config: [{ regex: 'a', error_msg: 'of another kind' }] },
    {
      type: 'username',
      config: [
        { regex: '(', error_msg: 'does not compile' },
        { regex: '\\d{3}', error_msg: 'digits' },
        { regex: '[^\\p{L}\\p{M}\\d]' },
      ],
    },
    { type: 'username', config: [{ regex: '.', error_msg: 'of a second group' }] },
  ],
};

test.each([
  ['asha', true, ''],
  ['आशा', true, ''],
  ['a123b', false, 'digits'],
  ['!123', false, 'digits'],
  ['as ha', false, ''],
])('the name "%s": valid %s, message "%s"', (name, isValid, errorMessage) => {
  expect(checkPatterns(config, 'username', name)).toEqual({ isValid, errorMessage });
});

test.each([
  undefined,
  {},
  { rules: { type: 'username' }, interests: { max: 0 } } as unknown as ProfileConfig,
  { rules: [null, { type: 'username', rule: {} }], validations: {} } as unknown as ProfileConfig,
  { validations: [null, { type: 'username', config: [null, { error_msg: 'no pattern' }] }] } as ProfileConfig,
])('the configuration %j forbids nothing, advises nothing and allows four interests', (poor) => {
  expect(checkPatterns(poor, 'username', '!!!').isValid).toBe(true);
  expect(ruleLinesOf(poor, 'username')).toEqual([]);
  expect(maxInterestsOf(poor)).toBe(4);
});
