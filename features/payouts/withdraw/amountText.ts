/** What the amount field holds after an edit. An edit that gives no amount is refused. */
export function editAmount(current: string, text: string): string {
  const next = text.replace(/[^\d.]/g, '');
  return next === '' || /^(0|[1-9]\d*)(\.\d*)?$/.test(next) ? next : current;
}
