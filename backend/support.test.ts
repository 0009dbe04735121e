import { createBackend, type Backend } from './createBackend';

let backend: Backend;
beforeEach(async () => {
  backend = await createBackend();
});
afterEach(() => backend.close());

const signedInAs = (who: 'customer' | 'neverRecharged') => {
  const headers = { 'JWT-AUTHORIZATION': `Bearer ${backend.signIn(who).access}` };
  return async (request: string, body?: FormData) => {
    const [method, path] = request.split(' ');
    const response = await fetch(`${backend.url}/help-and-support/${path}`, { method, headers, body });
    return { status: response.status, body: await response.json() };
  };
};

test('a ticket goes from complaint to reopening, hangs on its call, and belongs to one person', async () => {
  const call = backend.addPastCall('customer', 'host');
  const ask = signedInAs('customer');
  const complaint = new FormData();
  for (const [part, value] of Object.entries({
    description: 'It ended after half a minute.',
    type: '1',
    reference_entity_id: String(call.id),
    reference_entity_type: 'booking',
  }))
    complaint.append(part, value);

  const { status, body: ticket } = await ask('POST tickets/', complaint);
  expect(status).toBe(201);
  expect(ticket.booking.id).toBe(call.id);

  backend.answerTicket(ticket.id, { status: 8 });
  const row = async () => (await ask('GET bookings/customers/')).body.results[0].ticket_detail;
  expect(await row()).toEqual({ id: ticket.id, status: 8, is_viewed: false });
  expect((await ask(`GET tickets/${ticket.id}/timeline/`)).body.action_required.is_enable).toBe(true);
  expect(await row()).toMatchObject({ is_viewed: true });

  expect((await ask(`POST tickets/${ticket.id}/reply/`)).status).toBe(201);
  expect((await ask(`POST tickets/${ticket.id}/resolve/`)).status).toBe(200);
  const [active, resolved] = (await ask('GET tickets/tabs/')).body;
  expect([active.numeric_badge, resolved.numeric_badge]).toEqual([0, 1]);
  expect((await ask(`POST tickets/${ticket.id}/reopen/`, complaint)).status).toBe(200);

  const stranger = signedInAs('neverRecharged');
  expect((await stranger(`GET tickets/${ticket.id}/timeline/`)).status).toBe(404);
});
