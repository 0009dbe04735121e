export type Changes<Value> = Value extends unknown[]
  ? Value
  : Value extends object
    ? { [Key in keyof Value]?: Changes<Value[Key]> }
    : Value;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Records are changed field by field; everything else, lists too, is replaced. A misspelt field throws. */
export function merge(target: object, changes: object) {
  const fields = target as Record<string, unknown>;
  for (const [key, value] of Object.entries(changes)) {
    if (!Object.hasOwn(fields, key)) throw new Error(`There is no field "${key}"`);
    const present = fields[key];
    // These hold whatever a test wants the app to receive.
    const isFreeForm = ['screen_config', 'offerLayouts', 'performance_thresholds', 'weightage'].includes(key);
    if (isRecord(value) && isRecord(present) && !isFreeForm) merge(present, value);
    else fields[key] = structuredClone(value);
  }
}
