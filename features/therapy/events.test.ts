import { trackingParamsOf } from './events';

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

test.each([
  ['25.5 minutes ago', minutesAgo(25.5), '5'],
  ['40 minutes ago', minutesAgo(40), '0'],
  ['at a time that can’t be read', 'lately', undefined],
])('the minutes left of 30 that began %s', (_, created_on, expected) => {
  const appointment = { id: 1, duration: 30, created_on, therapist_profile: { id: 9 } };
  expect(trackingParamsOf(appointment)?.duration_left).toBe(expected);
});

test('an appointment’s therapist may carry the designation as a text, and no years as 0', () => {
  const therapist_profile = { id: 9, designation: 'Counsellor', experience: 0 };
  expect(trackingParamsOf({ id: 1, therapist_profile })).toMatchObject({
    therapist_type: 'Counsellor',
    host_availability_status: 'unavailable',
    therapist_details: '{"licence":"","experience":"0","specializations":[],"qualification":""}',
  });
});
