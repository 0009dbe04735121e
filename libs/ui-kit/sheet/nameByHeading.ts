/** For browsers, whose screen readers say "dialog" and no more of one without a name. */
export function nameByHeading(dialog: Element | null | undefined): void {
  const heading = dialog?.querySelector('h1')?.textContent;
  if (heading) dialog!.setAttribute('aria-label', heading);
}
