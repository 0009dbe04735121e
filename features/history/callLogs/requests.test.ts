import { rowsOf } from '../sessionRows';
import { transformTherapistResponse } from './requests';

test('an appointment becomes a call-log row and keeps what a report needs', () => {
  const customer_profile = { user_id: 5002, is_blocked: 0 } as const;
  const appointment = { id: 1, booking_id: 9, appointment_date: 'Monday', starts_at: '2024-03-05T10:00:00Z' };
  const page = transformTherapistResponse({
    next: 'more',
    results: [{ ...appointment, customer_profile, money_earned: null }],
  });

  expect(page).toMatchObject({
    next: 'more',
    results: [
      {
        booking_id: 9,
        booking_date: 'Monday',
        booked_at: appointment.starts_at,
        customer: customer_profile,
        type: '',
        money_earned: 0,
      },
    ],
  });
});

test.each([rowsOf, transformTherapistResponse])('a body without a list fails its page (%#)', (transform) =>
  expect(() => transform({ next: null })).toThrow('no list'),
);
