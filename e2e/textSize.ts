import type { Page } from 'playwright-core';

type Fiber = { memoizedProps: TextProps | null; return: Fiber | null; stateNode: unknown };
type TextProps = { allowFontScaling?: boolean; maxFontSizeMultiplier?: number };

/**
 * Enlarges texts as Android's text size setting does: up to the limit that each text sets itself. React Native has no
 * such setting in the browser. Call it before the page loads.
 */
export const setTextSize = (page: Page, fontScale: number): Promise<unknown> =>
  page.addInitScript((scale) => {
    const PROPERTIES = ['fontSize', 'lineHeight'] as const;
    type Property = (typeof PROPERTIES)[number];
    /** What this script has written into the elements' own styles. */
    const written = new WeakMap<Element, Partial<Record<Property, { from: string; to: string }>>>();
    const sizes = new Map<string, string>();

    /** The library writes one class for each value of a style. */
    const sizeOfClass = (name: string, property: Property): string => {
      if (!name.startsWith(`r-${property}-`)) return '';
      if (!sizes.has(name)) {
        const rules = [...document.styleSheets].flatMap(({ cssRules }) => [...cssRules]);
        const rule = rules.find((each) => each.cssText.startsWith(`.${name} `)) as CSSStyleRule | undefined;
        if (!rule) return '';
        sizes.set(name, rule.style[property]);
      }
      return sizes.get(name)!;
    };

    const scaleOf = (element: HTMLElement): number => {
      const key = Object.keys(element).find((name) => name.startsWith('__reactFiber$')) as keyof HTMLElement;
      let fiber = element[key] as unknown as Fiber | null | undefined;
      // The component of this element is the nearest one; beyond another element, the properties are its.
      do {
        const { allowFontScaling, maxFontSizeMultiplier } = fiber?.memoizedProps ?? {};
        if (allowFontScaling === false) return 1;
        if (maxFontSizeMultiplier) return Math.min(scale, maxFontSizeMultiplier);
        fiber = fiber?.return;
      } while (fiber && !(fiber.stateNode instanceof Element));
      return scale;
    };

    const enlarge = (element: HTMLElement): void => {
      const known = written.get(element) ?? {};
      for (const property of PROPERTIES) {
        const current = element.style[property];
        const own = current === known[property]?.to ? known[property].from : current;
        const size =
          own || [...element.classList].map((name) => sizeOfClass(name, property)).find(Boolean) || '';
        const to = size.endsWith('px') ? `${parseFloat(size) * scaleOf(element)}px` : own;
        if (current === to) continue;
        element.style[property] = to;
        known[property] = { from: own, to: element.style[property] };
      }
      written.set(element, known);
    };

    const TEXTS =
      '[class*="r-fontSize-"], [class*="r-lineHeight-"], [style*="font-size"], [style*="line-height"]';
    new MutationObserver((changes) => {
      for (const { target, type } of changes) {
        if (!(target instanceof HTMLElement)) continue;
        if (type === 'attributes') enlarge(target);
        else target.querySelectorAll<HTMLElement>(TEXTS).forEach(enlarge);
      }
    }).observe(document, {
      attributeFilter: ['class', 'style'],
      childList: true,
      subtree: true,
    });
  }, fontScale);
