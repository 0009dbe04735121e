import { answer, createRoutes, signedIn } from '../http/context';

export const bookings = createRoutes()
  // Nothing in this world makes a booking, so nobody has a past one.
  .get('/customers/bookings/', signedIn, (c) => answer(c, { results: [], next: null, previous: null }))
  .get('/appointments/ongoing/', signedIn, (c) => {
    const data = c.var.me.ongoingAppointment;
    return answer(c, { has_ongoing_appointment: data !== null, data });
  })
  .post('/appointments/:id/rejoin/', signedIn, (c) =>
    answer(c, { allow_to_join: c.var.me.ongoingAppointment?.id === Number(c.req.param('id')) }),
  );
