import { CustomerSupportFieldType } from '@/constants/enums';
import type { SupportFormField } from './formFields';
import { isComplete } from './useSupportForm';

const { TEXTAREA, FILE, CHECKBOX } = CustomerSupportFieldType;
const image = { uri: 'file:///1.jpg' };

const field = (fieldType: number, changes?: Partial<SupportFormField>): SupportFormField => ({
  label: null,
  orderId: 0,
  fieldType,
  config: {},
  isVisible: true,
  isRequired: true,
  value: null,
  ...changes,
});

test.each([
  ['a form that has not come', undefined, '', [], false],
  ['a form without fields', [], '', [], true],
  ['an empty description', [field(TEXTAREA)], '', [image], false],
  ['blanks', [field(TEXTAREA)], ' ', [], true],
  ['no picture', [field(FILE)], 'Text', [], false],
  ['both', [field(FILE), field(TEXTAREA)], 'Text', [image], true],
  ['an optional field', [field(FILE, { isRequired: false })], '', [], true],
  ['an invisible field', [field(FILE, { isVisible: false })], '', [], true],
  ['a check box', [field(CHECKBOX)], '', [], true],
])('%s', (_, fields, issueDescription, selectedImages, expected) =>
  expect(isComplete(fields, { issueDescription, selectedImages })).toBe(expected),
);
