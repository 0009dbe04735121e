import { once } from 'node:events';
import WebSocket from 'ws';
import { createBackend, type Backend } from '../createBackend';

let backend: Backend;
beforeEach(async () => (backend = await createBackend()));
afterEach(() => backend.close());

async function update(path: string, body: object, method = 'PATCH') {
  const headers = { 'JWT-AUTHORIZATION': `Bearer ${backend.signIn('customer').access}` };
  const response = await fetch(`${backend.url}/bookings/bookings/${path}`, {
    method,
    headers,
    body: JSON.stringify(body),
  });
  return (await response.json()) as Record<string, unknown>;
}

test('a call keeps its host busy, and its first end status is the last that is charged', async () => {
  const { id } = await update('', { expert: 4, type: 1, source: 1 }, 'POST');
  const path = `${Number(id)}/`;
  await update(path, { status: 1 });
  expect(await update('', { expert: 4, type: 1, source: 1 }, 'POST')).toMatchObject({
    is_expert_found: false,
  });
  expect(await update(path, { status: 1 })).toMatchObject({ status: 1, balance: 230 });

  const finished = await update(path, { status: 2, ended_by: 1 });
  for (const late of [{ status: 2, ended_by: 2 }, { status: 1 }])
    expect(await update(path, late)).toEqual(finished);
  expect(backend.person('host').host?.is_busy).toBe(false);
});

test.each([
  ['is not booked', undefined, false],
  ['is booked again once the ban is over', -1, true],
])('a banned host %s', async (_, seconds, isBooked) => {
  backend.discipline('host', 'ban', seconds);
  expect('id' in (await update('', { expert: 4, type: 1, source: 1 }, 'POST'))).toBe(isBooked);
});

test('the hub lets in no stranger, and nobody into another’s call', async () => {
  const open = (token: string) =>
    new WebSocket(`${backend.url.replace('http', 'ws')}/ws/calls`, ['bearer', token]);
  await expect(once(open('guessed'), 'open')).rejects.toThrow('401');

  backend.addCall('customer', 'host', 'theirs', {});
  const socket = open('local-stream-token-5003');
  await once(socket, 'message');
  socket.send(JSON.stringify({ ask: 1, step: 'join', room: { type: 'default', id: 'theirs' } }));
  expect(JSON.parse(String((await once(socket, 'message'))[0]))).toMatchObject({
    refusal: expect.any(String),
  });
  expect(backend.calls()[0]!.seats).toEqual([]);
});
