import type { Page } from 'playwright-core';

/**
 * What is wrong with the screen on top: controls that a screen reader cannot name or announce, and
 * texts, pictures or controls that reach over the window's side.
 */
export const findScreenFaults = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const ROLES = ['button', 'link', 'switch', 'checkbox', 'radio', 'tab', 'textbox', 'slider', 'menuitem'];
    const WITH_ROLE = `a[href], button, input, textarea, select, ${ROLES.map((role) => `[role=${role}]`).join()}`;
    const CONTROL = `${WITH_ROLE}, [tabindex="0"]`;
    const TOLERANCE = 1;

    const isShown = (element: Element) =>
      element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]');
    // Icons are characters of the private use area, which a screen reader skips.
    const spoken = (text: string | null) => (text ?? '').replace(/\p{Co}/gu, '').trim();

    const contentOf = (node: Node): string => {
      if (!(node instanceof Element)) return spoken(node.textContent);
      if (node.ariaHidden === 'true') return '';
      return (
        spoken(node.ariaLabel ?? node.getAttribute('alt')) || [...node.childNodes].map(contentOf).join('')
      );
    };
    const nameOf = (control: Element) => {
      const label = document.getElementById(control.getAttribute('aria-labelledby') ?? '');
      const own = control.matches('input, textarea')
        ? spoken(control.ariaLabel || control.getAttribute('placeholder'))
        : contentOf(control);
      return spoken(label?.textContent ?? null) || own;
    };

    const describe = (element: Element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const name = nameOf(element).slice(0, 40) || element.getAttribute('data-testid') || '';
      return `<${element.localName}> "${name}" at ${[x, y, width, height].map(Math.round).join(' ')}`;
    };

    const scrollsSideways = (element: Element | null): boolean =>
      element !== null &&
      (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement));
    const hasOwnText = (element: Element) =>
      [...element.childNodes].some((node) => node instanceof Text && node.data.trim());
    // Measured against the nearest window-wide box, because a screen may still be sliding in.
    const windowAround = (element: Element): DOMRect => {
      const box = element.parentElement!.getBoundingClientRect();
      const isWindow = Math.abs(box.width - document.body.clientWidth) < TOLERANCE;
      return isWindow ? box : windowAround(element.parentElement!);
    };
    // An element wholly outside is waiting to slide in. Inline text is clipped by its block.
    const crossesSide = (element: Element) => {
      const { left, right } = element.getBoundingClientRect();
      const sides = windowAround(element);
      return (
        [sides.left, sides.right].some((side) => left < side - TOLERANCE && right > side + TOLERANCE) &&
        getComputedStyle(element).display !== 'inline' &&
        !scrollsSideways(element.parentElement)
      );
    };

    const faults: string[] = [];
    for (const element of document.body.querySelectorAll('*')) {
      if (!isShown(element) || element.closest('[aria-hidden=true]')) continue;
      const isControl = element.matches(CONTROL);
      if (isControl && !element.matches(WITH_ROLE)) faults.push(`no role: ${describe(element)}`);
      if (isControl && !nameOf(element)) faults.push(`no name: ${describe(element)}`);
      if ((isControl || hasOwnText(element) || element.matches('img')) && crossesSide(element))
        faults.push(`too wide: ${describe(element)}`);
    }
    return faults;
  });
