/**
 * Runs in the page before the app does, and enlarges letters as React Native does: 14 points on a line of 20 become 18.2 on
 * 26, and all else keeps its size.
 */
export function enlargeLetters(scale: number) {
  globalThis.letterScale = scale;

  const { value: insertRule } = Object.getOwnPropertyDescriptor(CSSStyleSheet.prototype, 'insertRule')!;
  CSSStyleSheet.prototype.insertRule = function (rule, index) {
    const grown = rule.replace(
      /((?:font-size|line-height):\s*)([\d.]+)px/g,
      (_, name, size) => `${name}${size * scale}px`,
    );
    return insertRule.call(this, grown, index);
  };

  // What is in no sheet is written to the element itself.
  const enlarging = (style: CSSStyleDeclaration) =>
    new Proxy(style, {
      get(target, key) {
        const value = Reflect.get(target, key);
        return typeof value === 'function' ? value.bind(target) : value;
      },
      set(target, key, value) {
        const isOfText = (key === 'fontSize' || key === 'lineHeight') && String(value).endsWith('px');
        return Reflect.set(target, key, isOfText ? `${parseFloat(value) * scale}px` : value);
      },
    });
  const usual = Object.getOwnPropertyDescriptor(HTMLElement.prototype, 'style')!;
  const styles = new WeakMap<HTMLElement, CSSStyleDeclaration>();
  Object.defineProperty(HTMLElement.prototype, 'style', {
    ...usual,
    get(this: HTMLElement) {
      if (!styles.has(this)) styles.set(this, enlarging(usual.get!.call(this)));
      return styles.get(this);
    },
  });
}
