const MASK = '***';
const SECRET_NAME =
  /authorization|cookie|token|secret|password|verifier|^(jwt|access|refresh|otp|pan_number)$/i;

/** A copy of an address, headers, a body or a socket message that is safe to keep, show and share in a screenshot. */
export function maskSecrets<Value>(value: Value): Value {
  return mask(value, []) as Value;
}

function mask(value: unknown, parents: unknown[]): unknown {
  if (typeof value === 'string') return maskText(value);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (parents.includes(value)) return '[circular]';

  const inner = (item: unknown) => mask(item, [...parents, value]);
  if (Array.isArray(value)) return value.map(inner);
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => [name, item && SECRET_NAME.test(name) ? MASK : inner(item)]),
  );
}

function maskText(text: string) {
  if (/^\s*[{[]/.test(text)) {
    try {
      return JSON.stringify(maskSecrets(JSON.parse(text)));
    } catch {
      // It only looked like JSON.
    }
  }
  return text.replace(/(^|[?&])([\w.-]+)=[^?&#]*/g, (parameter, before: string, name: string) =>
    SECRET_NAME.test(name) ? `${before}${name}=${MASK}` : parameter,
  );
}
