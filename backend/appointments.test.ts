import { createBackend, type Backend } from './createBackend';
import type { Who } from './world/cast';
import { minutesFromNow } from './world/times';

let backend: Backend;
beforeEach(async () => {
  backend = await createBackend();
});
afterEach(() => backend.close());

async function send(who: Who, method: string, path: string, body?: object) {
  const headers = { 'JWT-AUTHORIZATION': `Bearer ${backend.signIn(who).access}` };
  const response = await fetch(backend.url + path, { method, headers, body: JSON.stringify(body) });
  return { status: response.status, body: await response.json() };
}
const ongoingOf = async (who: Who) => (await send(who, 'GET', '/appointments/ongoing/')).body.data;

test('a session is charged once, runs for both, and keeps the first end that is reported', async () => {
  const made = await send('inTherapy', 'POST', '/appointments/', { source: 1, therapist_profile_id: 906 });
  const { id, external_call_id } = made.body;
  const report = (who: Who, status: number, ended_by?: number) =>
    send(who, 'PATCH', `/appointments/${id}/`, { external_call_id, status, ended_by });

  expect((await report('customer', 1)).status).toBe(404);
  await report('inTherapy', 1);
  await report('inTherapy', 1);
  expect(backend.person('inTherapy').wallet.balance).toBe(600);
  expect([await ongoingOf('inTherapy'), await ongoingOf('therapist')]).toMatchObject([{ id }, { id }]);

  await report('therapist', 2, 2);
  expect((await report('inTherapy', 2, 1)).body).toMatchObject({ status: 2, ended_by: 2 });
  expect(await ongoingOf('inTherapy')).toBeNull();
  expect(backend.person('therapist').host?.is_busy).toBe(false);
});

test('a session that nobody ended is over with its time', async () => {
  const late = { status: 1, created_on: minutesFromNow(-31) };
  const { id } = backend.addAppointment('inTherapy', 'therapist', late);

  expect((await send('inTherapy', 'POST', `/appointments/${id}/rejoin/`)).body.allow_to_join).toBe(false);
  expect(backend.appointment(id)).toMatchObject({ status: 2, ended_by: 3 });
});
