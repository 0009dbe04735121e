import { pathSegment } from './pathSegment';

test.each([
  [9001, '9001'],
  ['7/resolve', '7%2Fresolve'],
  ['a?b#c', 'a%3Fb%23c'],
])('%j stays one part of a path', (id, segment) => expect(pathSegment(id)).toBe(segment));

test.each(['', '.', '..'])('%j leads nowhere', (id) =>
  expect(() => pathSegment(id)).toThrow('No id for a path'),
);
