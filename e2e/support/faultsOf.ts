import type { Page } from '@playwright/test';

/** The column in which a tablet shows what is read and pressed. */
const WIDEST = 600;

/**
 * What a person can't read or press with ease in the front layer: texts that are cut, controls that no scrolling uncovers,
 * and whatever is stretched across a tablet.
 */
export const faultsOf = (page: Page) =>
  page.evaluate((widest) => {
    const layers = document.querySelectorAll('[aria-modal="true"], [role="alertdialog"]');
    const front = [...layers].at(-1) ?? document.body;
    const around = (element: Element | null): Element[] =>
      element ? [element, ...around(element.parentElement)] : [];
    const isShown = (element: Element) =>
      !element.closest('[aria-hidden="true"], [inert]') && element.checkVisibility({ opacityProperty: true });

    function lettersOf(text: Node) {
      const range = document.createRange();
      range.selectNodeContents(text);
      return range.getBoundingClientRect();
    }

    function isCut(text: Node) {
      const letters = lettersOf(text);
      for (const box of around(text.parentElement)) {
        const { overflowX, overflowY } = getComputedStyle(box);
        if (/auto|scroll/.test(overflowX + overflowY)) return false;
        const edges = box.getBoundingClientRect();
        const isOutside =
          Math.max(edges.left - letters.left, letters.right - edges.right) > 2 ||
          Math.max(edges.top - letters.top, letters.bottom - edges.bottom) > 3;
        if (isOutside && (overflowX !== 'visible' || box.matches('[role="button"]'))) return true;
      }
      return false;
    }

    function isCovered(control: Element) {
      control.scrollIntoView({ block: 'center', inline: 'center' });
      for (const box of around(control.parentElement)) {
        if (getComputedStyle(box).overflowY === 'hidden') box.scrollTo(0, 0); // as no finger can scroll it
      }
      const { x, y, width, height } = control.getBoundingClientRect();
      const hit = document.elementFromPoint(x + width / 2, y + height / 2);
      return !hit || !(control.contains(hit) || hit.contains(control));
    }

    const faults = new Set<string>();
    const texts = document.createTreeWalker(front, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const text = texts.currentNode;
      if (!text.textContent!.trim() || !isShown(text.parentElement!)) continue;
      if (isCut(text)) faults.add(`cut: ${text.textContent}`);
      if (lettersOf(text).width > widest) faults.add(`stretched: ${text.textContent}`);
    }
    const controls =
      '[role="button"]:not([aria-label="Dismiss"]), [role="radio"], [role="tab"], input, textarea';
    for (const control of front.querySelectorAll(controls)) {
      if (!isShown(control)) continue;
      const name = control.getAttribute('aria-label') ?? control.textContent;
      if (isCovered(control)) faults.add(`out of reach: ${name}`);
      if (control.getBoundingClientRect().width > widest) faults.add(`stretched: ${name}`);
    }
    return [...faults];
  }, WIDEST);
