import { answer, createRoutes, signedIn } from '../http/context';

export const bookings = createRoutes()
  // Nothing in this world makes a booking, so nobody has a past one.
  .get('/customers/bookings/', signedIn, (c) => answer(c, { results: [], next: null, previous: null }));
