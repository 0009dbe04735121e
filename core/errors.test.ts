import { getErrorMessage } from './errors';

const OOPS = 'Oops! Something went wrong. Please try again';
const response = { data: { message: 'Not enough coins' } };

test.each([
  [{ message: 'Network Error', response }, OOPS],
  [{ name: 'TimeoutError', message: 'No answer within 20 s' }, OOPS],
  [{ message: 'Request failed', response }, 'Not enough coins'],
  [{ message: 'Request failed', response: { data: { message: {} } } }, 'Request failed'],
  [null, 'The fallback'],
])('the failure %j reads "%s"', (error, text) => expect(getErrorMessage(error, 'The fallback')).toBe(text));
