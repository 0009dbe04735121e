/**
 * How a kit's method shall answer: with a JSON value as it stands, with one of the helpers below, or by a
 * function. A function is sent to the page as text, so it can't use the test's variables.
 */
export type Answer = ((...args: any[]) => unknown) | object | string | number | boolean | null | undefined;

class Code {
  constructor(readonly text: string) {}
}

export const resolves = (value?: unknown) => new Code(`async () => (${JSON.stringify(value)})`);
export const rejects = (message = 'The kit failed') =>
  new Code(`() => Promise.reject(new Error(${JSON.stringify(message)}))`);

/** The source text of a function that gives this answer. */
export function sourceOf(answer: Answer) {
  if (answer instanceof Code) return answer.text;
  return typeof answer === 'function' ? answer.toString() : `() => (${JSON.stringify(answer)})`;
}
