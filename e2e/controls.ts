import type { Page } from 'playwright-core';
import { drive, until, untilStill } from './steps.ts';

type Name = string | RegExp;

/**
 * Locators and one-tap steps for the app's common controls. `getPage` is called on each use, so a test file can
 * bind them before its page exists. They skip covered screens, and take the last of several matches.
 */
export function controlsOf(getPage: () => Page) {
  const text = (shown: Name) => getPage().getByText(shown, { exact: true }).filter({ visible: true }).last();
  const textWith = (part: Name) => getPage().getByText(part).filter({ visible: true }).last();
  const button = (name: Name) =>
    getPage().getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  const sheet = () => getPage().getByTestId('bottomSheet');

  return {
    text,
    textWith,
    button,
    sheet,
    input: (name: string) => getPage().getByRole('textbox', { name, exact: true }).last(),
    emailBody: () =>
      getPage()
        .getByTestId('editorComponentWebview')
        .filter({ visible: true })
        .last()
        .contentFrame()
        // It is a textbox before it can be typed in.
        .locator('[role=textbox][contenteditable=true]'),
    see: (shown: Name) => text(shown).waitFor(),
    tap: (shown: Name) => text(shown).click(),
    seeSnackbar: (part: Name) => getPage().getByTestId('snackbar').getByText(part).waitFor(),
    chooseInSheet: (part: Name) => sheet().getByText(part).first().click(),
    answerAlert: (name: string) =>
      getPage().getByRole('alertdialog').getByRole('button', { name, exact: true }).click(),

    async goBack(): Promise<void> {
      const page = getPage();
      const arrows = page
        .getByRole('button', { name: /back/i })
        .or(page.getByRole('link', { name: /back/i }));
      await arrows.filter({ visible: true }).last().click();
      await untilStill(page);
    },

    /** Waits for a notification with this text, and taps the text in the shade. */
    async tapNotification(part: string): Promise<void> {
      const page = getPage();
      const match = page.getByLabel('Notification shade').getByText(part).first();
      await until(`the notification "${part}"`, async () => {
        await drive(page, 'notifications', 'openShade');
        return match.isVisible();
      });
      await match.click();
    },
  };
}
