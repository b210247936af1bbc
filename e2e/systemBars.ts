import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

/** Android's status bar and its three-button navigation bar. */
export const SYSTEM_BARS = { top: 40, bottom: 48 };

const CONTROLS = 'a[href], button, input, textarea, iframe, [role=button], [role=tab], [tabindex="0"]';
const SETTLE_MS = 3000;

export async function showSystemBars(page: Page): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: SYSTEM_BARS });
}

/** The names of the controls that reach under a system bar, whether they are drawn there or cut off. */
export const findControlsUnderBars = (page: Page): Promise<string[]> =>
  page.evaluate(
    ([bars, selector]) => {
      const TOLERANCE = 2;
      const SYSTEM_UI = 'dialog, [aria-label="Notification shade"]';
      const safe = { top: bars.top, bottom: innerHeight - bars.bottom };

      const isUnderBar = (control: Element) => {
        let { top, bottom } = control.getBoundingClientRect();
        for (let parent = control.parentElement; parent; parent = parent.parentElement) {
          const { overflowY } = getComputedStyle(parent);
          if (overflowY === 'visible') continue;
          // Content clipped by a list can be scrolled into view. Content clipped at a bar's edge is unreachable.
          const scrolls = overflowY !== 'hidden';
          const box = parent.getBoundingClientRect();
          if (scrolls || Math.abs(box.top - safe.top) > TOLERANCE) top = Math.max(top, box.top);
          if (scrolls || Math.abs(box.bottom - safe.bottom) > TOLERANCE)
            bottom = Math.min(bottom, box.bottom);
        }
        const overlap = (from: number, to: number) => Math.min(bottom, to) - Math.max(top, from);
        return overlap(0, safe.top) > TOLERANCE || overlap(safe.bottom, innerHeight) > TOLERANCE;
      };

      return [...document.querySelectorAll(selector)]
        .filter((control) => control.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
        .filter(
          (control) => !control.closest(`[aria-hidden=true], [inert], ${SYSTEM_UI}`) && isUnderBar(control),
        )
        .map((control) => control.ariaLabel || control.textContent || control.outerHTML.slice(0, 200));
    },
    [SYSTEM_BARS, CONTROLS] as const,
  );

/** Fails if a control stays under a system bar; one that is sliding past gets time to arrive. */
export async function assertClearOfBars(page: Page, screen: string): Promise<void> {
  const end = Date.now() + SETTLE_MS;
  let controls = await findControlsUnderBars(page);
  while (controls.length > 0 && Date.now() < end) {
    await page.evaluate(() => new Promise(requestAnimationFrame));
    controls = await findControlsUnderBars(page);
  }
  assert.deepEqual(controls, [], `Controls under the system bars on "${screen}": ${controls.join(', ')}`);
}
