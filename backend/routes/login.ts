import type { Context } from 'hono';
import { answer, createRoutes, readBody, refuse, signedIn, type Env } from '../http/context';
import { cast } from '../world/cast';
import { goOffline } from '../world/hosts';
import { createNewCustomer, userProfile } from '../world/person';
import { renewTokens, signIn } from '../world/tokens';

// Refusals here are never 401: that would send the app into a token refresh.
export const login = createRoutes()
  .post('/login/otp/generate/', async (c) => {
    c.var.world.resends.delete(phoneNumber(await readBody(c)));
    return answer(c, { message: 'OTP sent' });
  })
  .post('/login/otp/resend/', async (c) => {
    const { resends, settings } = c.var.world;
    const number = phoneNumber(await readBody(c));
    const count = (resends.get(number) ?? 0) + 1;
    if (count > settings.maxResends) refuse(429, 'Too many codes were asked for');
    resends.set(number, count);
    return answer(c, { message: 'OTP sent' });
  })
  .post('/login/otp/verify/', async (c) => {
    const body = await readBody(c);
    // Without Firebase there is nobody to ask about its tokens, so any counts.
    const isVouchedFor = body.otp_provider === 'Firebase' && !!body.firebase_id_token;
    if (!isVouchedFor && body.otp !== c.var.world.settings.code) refuse(400, 'Invalid OTP');
    return welcome(c, phoneNumber(body), body.country);
  })
  .post('/login/truecaller/', async (c) => {
    const { authorization_code, code_verifier } = await readBody(c);
    if (!authorization_code || !code_verifier) refuse(400, 'Invalid authorization code');
    return welcome(c, `+91${cast.customer.mobile}`);
  })
  .post('/login/otp/logout/', signedIn, (c) => {
    const { world, me, sockets } = c.var;
    world.signIns = world.signIns.filter((other) => other !== c.var.signIn);
    // Nobody is left to answer her calls.
    if (!world.signIns.some(({ personId }) => personId === me.id))
      sockets.announcing(me, () => goOffline(me));
    return answer(c, { message: 'Logged out' });
  })
  .post('/api/token/refresh', async (c) => {
    const { refresh } = await readBody(c);
    const fresh = renewTokens(c.var.world, String(refresh));
    if (!fresh) refuse(401, 'Token is invalid or expired');
    return answer(c, fresh);
  });

function phoneNumber({ mobile_no }: Record<string, unknown>) {
  if (typeof mobile_no !== 'string' || !/^\+\d{8,15}$/.test(mobile_no)) refuse(400, 'Invalid phone number');
  return mobile_no;
}

function welcome(c: Context<Env>, number: string, country?: unknown) {
  const { world } = c.var;
  let person = world.people.find(({ mobile_no }) => mobile_no === number);
  if (!person) {
    person = createNewCustomer(Math.max(...world.people.map(({ id }) => id)) + 1, number);
    if (typeof country === 'string') person.country = country;
    world.people.push(person);
  }
  const profile = userProfile(person);
  person.is_first_time_user = false;
  return answer(c, { ...profile, jwt: signIn(world, person) });
}
