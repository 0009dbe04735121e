import { packageOf } from './rechargePackage';

const sent = { id: 1, coins: 100, amount: 99, currency: 'INR', offer: { id: 5, final_amount: 49 } };

test.each([
  ['coins', '100', 100],
  ['coins', {}, 0],
  ['amount', '99.50', 99.5],
  ['amount', 'free', undefined],
  ['tag', { title: { en: 'Popular' } }, undefined],
  ['offer', {}, undefined],
  [
    'offer',
    { id: 5, final_amount: '49', banner: { title: ['Hi'] } },
    { id: 5, final_amount: 49, banner: {} },
  ],
])("a package's %s sent as %j is read as %j", (field, odd, read) => {
  expect(packageOf({ ...sent, [field]: odd })?.[field as keyof typeof sent]).toEqual(read);
});

test.each([null, 'text', {}, { ...sent, id: null }])('%j is no package', (odd) => {
  expect(packageOf(odd as never)).toBeUndefined();
});
