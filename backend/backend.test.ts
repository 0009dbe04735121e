import { once } from 'node:events';
import WebSocket from 'ws';
import { createBackend, type Backend } from './createBackend';
import { keepUpload } from './routes/uploads';
import { cast, type Who } from './world/cast';
import { popUpOffers } from './world/offers';
import type { Order } from './world/payments';

let backend: Backend;
beforeEach(async () => {
  backend = await createBackend();
});
afterEach(() => backend.close());

/** Sends "GET /path" and the like with this access token. */
const using = (access?: string) => async (request: string, body?: object) => {
  const [method, path] = request.split(' ');
  const headers: Record<string, string> = access ? { 'JWT-AUTHORIZATION': `Bearer ${access}` } : {};
  const response = await fetch(backend.url + path, { method, headers, body: JSON.stringify(body) });
  return { status: response.status, body: await response.json() };
};
const anybody = using();
const as = (who: Who) => using(backend.signIn(who).access);
const verify = (mobile_no: string, otp = '123456') => anybody('POST /login/otp/verify/', { mobile_no, otp });

test('a browser may send the app’s headers with PATCH and DELETE', async () => {
  const asked = 'app-version,app-version-code,content-type,jwt-authorization,service-type,x-country-code';
  const { status, headers } = await fetch(`${backend.url}/mivo/profile/2/`, {
    method: 'OPTIONS',
    headers: { Origin: 'http://localhost:8081', 'Access-Control-Request-Headers': asked },
  });

  expect(status).toBe(204);
  expect(headers.get('access-control-allow-origin')).toBe('*');
  expect(headers.get('access-control-allow-headers')).toBe(asked);
  expect(headers.get('access-control-allow-methods')?.split(',')).toEqual(
    expect.arrayContaining(['PATCH', 'DELETE']),
  );
});

describe('signing in', () => {
  test('a wrong code is refused, but not with 401', async () => {
    expect(await verify('+919000000002', '000000')).toEqual({
      status: 400,
      body: { message: 'Invalid OTP' },
    });
  });

  test('an unknown number becomes a new customer, once', async () => {
    const first = (await verify('+919876543210')).body;
    const second = (await verify('+919876543210')).body;

    expect(first).toMatchObject({ gender: null, preferred_languages: null, is_first_time_user: true });
    expect(first.stream_id).toBe(String(first.user_id));
    expect(second).toMatchObject({ id: first.id, is_first_time_user: false });
  });

  test('a token expires, is refreshed once, and ends with the logout', async () => {
    const statusWith = async (access: string) => (await using(access)('GET /mivo/profile/2/')).status;
    backend.changeWorld({ settings: { accessLifeMs: 0 } });
    const old = (await verify('+919000000002')).body.jwt;
    expect(await statusWith(old.access)).toBe(401);

    backend.changeWorld({ settings: { accessLifeMs: 60_000 } });
    const fresh = (await anybody('POST /api/token/refresh', old)).body;
    expect(await statusWith(fresh.access)).toBe(200);
    expect(await statusWith(fresh.refresh)).toBe(401);
    expect((await anybody('POST /api/token/refresh', old)).status).toBe(401);

    await using(fresh.access)('POST /login/otp/logout/');
    expect(await statusWith(fresh.access)).toBe(401);
    expect((await anybody('POST /api/token/refresh', fresh)).status).toBe(401);
  });
});

test.each([
  ['GET /mivo/profile/3/', 403],
  ['PATCH /mivo/profile/3/', 403],
  ['GET /mivo/onboarding/status/?id=3', 403],
  ['GET /wallets/wallet/v3/3', 403],
  ['GET /mivo/experts/5/', 403],
  ['GET /therapists/me/', 403],
  ['PATCH /experts/sessions/51/', 404],
])('%s is not for somebody else', async (request, status) => {
  const body = request.startsWith('PATCH') ? { is_available: false } : undefined;
  expect((await as('host')(request, body)).status).toBe(status);
  expect((await anybody(request, body)).status).toBe(401);
});

test('a name that one person saves is taken for the next, whose refused update changes nothing', async () => {
  await as('customer')('PATCH /mivo/profile/2/', { name: 'Moonlight' });
  const other = as('neverRecharged');
  const check = async (name: string) =>
    (await other('POST /mivo/onboarding/username_availability/', { id: 3, name })).body;

  const { availability, suggestions } = await check('moonlight');
  expect(availability).toBe(false);
  expect((await check(suggestions[0])).availability).toBe(true);

  expect((await other('PATCH /mivo/profile/3/', { description: 'Hi', name: 'Moonlight' })).status).toBe(400);
  expect(backend.person('neverRecharged')).toMatchObject({ name: 'Neha', description: null });
});

test('the feed pages by exclusions and misses nobody', async () => {
  const idsOf = async (query: string): Promise<number[]> =>
    (await as('customer')(`GET /mivo/experts/feed/?${query}`)).body.results.map(({ id }: any) => id);

  const first = await idsOf('page=1&preferred_languages=1');
  const second = await idsOf(`page=2&${first.map((id) => `exclude_experts=${id}`).join('&')}`);

  expect([first.length, second.length, new Set([...first, ...second]).size]).toEqual([20, 5, 25]);
  expect([...first, ...second]).not.toContain(cast.therapist.id);
});

describe('the availability socket', () => {
  const connect = (protocols: string[], headers = {}) =>
    new WebSocket(`${backend.url.replace('http', 'ws')}/ws/expert_availability`, protocols, { headers });

  test('a host’s switch reaches a phone, a browser and the feed', async () => {
    const { access } = backend.signIn('customer');
    const sockets = [connect([], { Authorization: `Bearer ${access}` }), connect(['bearer', access])];
    await Promise.all(sockets.map((socket) => once(socket, 'open')));
    const frames = Promise.all(sockets.map((socket) => once(socket, 'message')));

    const host = as('audioHost');
    const { sessions } = (await host('GET /mivo/experts/5/')).body;
    await host(`PATCH /experts/sessions/${sessions.audio.id}/`, { is_available: false });

    const message = { expert_id: 5, is_busy: false, busy_till: null, audio_availability: false };
    expect((await frames).map(([frame]) => JSON.parse(frame))).toEqual([message, message]);
    expect(sockets.map(({ protocol }) => protocol)).toEqual(['', 'bearer']);

    backend.changeWorld({ settings: { feedPageSize: 25 } });
    const { results } = (await using(access)('GET /mivo/experts/feed/?page=1')).body;
    expect(results).toContainEqual(expect.objectContaining({ id: 5, is_available: false }));
  });

  test('an expired token is turned away', async () => {
    const { access } = backend.signIn('customer');
    backend.expireToken('customer');

    const [error] = await once(connect([], { Authorization: `Bearer ${access}` }), 'error');
    expect(error.message).toContain('401');
  });
});

describe('faults', () => {
  const rename = () => as('customer')('PATCH /mivo/profile/2/', { name: 'Renamed' });

  test('a failure meets only its own requests, and only as often as ordered', async () => {
    backend.fail('PATCH /mivo/profile/*/', { status: 503, times: 2 });
    await as('customer')('GET /mivo/profile/2/');
    await rename();
    await rename();
    expect(backend.person('customer').name).toBe('Arjun');
    await rename();

    expect(backend.requests('/mivo/profile/2/').map(({ status }) => status)).toEqual([200, 503, 503, 200]);
  });

  test.each([
    ['lose', 'Renamed'],
    ['cut', 'Arjun'],
  ] as const)('%s breaks the connection and leaves the name %s', async (fault, name) => {
    backend[fault]('/mivo/profile/2/');
    await expect(rename()).rejects.toThrow('terminated');
    expect(backend.person('customer').name).toBe(name);
  });

  test('a hanging request goes on when it is mended', async () => {
    backend.hang('/mivo/profile/2/');
    const answer = rename();
    while (backend.requests().length === 0) await new Promise(setImmediate);
    expect(backend.requests()).toMatchObject([{ body: { name: 'Renamed' }, status: null }]);

    backend.mend();
    expect((await answer).status).toBe(200);
  });
});

test.each([
  ['a program on this machine', {}, 200, 40],
  ['a web page', { Origin: 'https://example.com' }, 403, 240],
  ['somebody behind a tunnel', { 'X-Forwarded-For': '203.0.113.9' }, 403, 240],
])('the controls, asked by %s', async (_, headers, status, balance) => {
  const body = JSON.stringify(['customer', { wallet: { balance: 40 } }]);
  const response = await fetch(`${backend.url}/__control/change`, { method: 'POST', headers, body });

  expect(response.status).toBe(status);
  expect(backend.person('customer').wallet).toMatchObject({ balance, recharge_count: 3 });
});

test('an order is charged once, and credited once, to its owner, for the gateway’s own signature', async () => {
  const customer = as('customer');
  const purchase = { recharge_package_id: 1, payment_gateways: [2, 1, 3] };
  const { generated_order_id } = (await customer('POST /payments/orders/order/', purchase)).body;
  const charge = () => anybody(`POST /outside/gateway/${generated_order_id}/charge/`);
  const validate = (razorpay_signature?: string, who = customer) =>
    who('POST /payments/orders/validate/', { generated_order_id, payment_gateway: 2, razorpay_signature });

  expect((await validate()).body.status).toBe(0);
  const { signature } = (await charge()).body;
  expect((await charge()).status).toBe(409);
  expect((await validate('forged')).status).toBe(400);
  expect((await validate(signature, as('neverRecharged'))).status).toBe(403);

  const first = await validate(signature);
  expect(first.body).toMatchObject({ status: 1, coins_credited: 100, balance: 340, recharge_count: 4 });
  expect(await validate(signature)).toEqual(first);
  expect(backend.person('customer').wallet).toMatchObject({ balance: 340, recharge_count: 4 });
});

test('no other offer pops up in the place of one that was bought', () => {
  const { people, payments } = backend.world;
  const me = people.find(({ id }) => id === backend.person('customer').id)!;
  const popUps = () => popUpOffers(backend.world, me).map(({ title }) => title);
  expect(popUps()).toEqual(['Talk longer', 'Flat 50% off']);

  const credited = { balance: 360, recharge_count: 4 };
  payments.orders.push({ personId: me.id, offerId: 22, credited } as Order);
  expect(popUps()).toEqual(['Talk longer']);
});

test('an uploaded file is noted byte for byte, and served back', async () => {
  const bytes = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0xff, 0xfe, 0x00]);
  const form = new FormData();
  form.append('note', 'mine');
  form.append('file', new Blob([bytes], { type: 'image/png' }), 'photo.PNG');
  await fetch(`${backend.url}/nowhere/`, { method: 'POST', body: form });

  const [request] = backend.requests('POST /nowhere/');
  expect(request?.body).toEqual([
    { name: 'note', value: 'mine' },
    { name: 'file', fileName: 'photo.PNG', type: 'image/png', bytes },
  ]);

  const path = await keepUpload(backend.world, form.get('file') as File);
  const served = await fetch(backend.url + path);
  expect(path).toMatch(/^\/uploads\/.*\.png$/);
  expect(served.headers.get('Content-Type')).toBe('image/png');
  expect(Buffer.from(await served.arrayBuffer())).toEqual(bytes);
});
