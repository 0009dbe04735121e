import { getErrorMessage } from './errors';

const OOPS = 'Oops! Something went wrong. Please try again';
const response = { data: { message: 'Not enough coins' } };

const config = { url: '/pay' };

test.each([
  [{ config, code: 'ECONNABORTED', message: 'timeout of 10000ms exceeded' }, OOPS],
  [{ name: 'TimeoutError', message: 'No answer within 20 s' }, OOPS],
  [{ config, message: 'Request failed', response }, 'Not enough coins'],
  [{ config, message: 'Request failed', response: { data: { message: {} } } }, 'The fallback'],
  [new Error('Number limit exceeded'), 'Number limit exceeded'],
  [null, 'The fallback'],
])('the failure %j reads "%s"', (error, text) => expect(getErrorMessage(error, 'The fallback')).toBe(text));
