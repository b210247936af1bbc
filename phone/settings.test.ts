/*
 * Walks through the developer functions and the rows of the settings hub to check that each can be
 * used. Both tests return to a known screen after each step, so one entry can't disturb the next.
 */
import type { NavigationState } from '@react-navigation/native';
import type * as Functions from '../src/devTools/functions.ts';
import { Modals, RouteNames } from '../src/navigation/routes.ts';
import { phoneTest } from './harness/phoneTest.ts';

/** These end the session, or open screens that only exist before the sign-in. */
const LEFT_OUT =
  /Logout|Auth Flow|^intg|^stge|^prod|JWT|Expire|Reset DB|Sign Up|Profile Type|Confirm Number| screen$/;

phoneTest('the developer functions run without an error', async (phone) => {
  await phone.find('testid-tasks-tab-id');
  await phone.open(RouteNames.FUNCTIONS);
  const navigator = phone.navigation.getTopLevelNavigator()!;
  // Taken once the functions screen is open, so every reset leads back to that screen.
  const start = navigator.getRootState() as NavigationState;
  const { functions } = phone.load<typeof Functions>('src/devTools/functions.ts');
  for (const [label, action] of Object.values(functions).flatMap((rows) => Object.entries(rows))) {
    if (LEFT_OUT.test(label)) continue;
    await action();
    // The action's own navigation has to settle first, or it could land after the reset and spoil
    // the next action.
    await phone.idle();
    // The key addresses the root navigator, so the whole tree is reset and not just a nested part.
    navigator.dispatch({ type: 'RESET', payload: start, target: start.key });
    await phone.idle();
  }
});

const HUB_ROWS = {
  'My profile': RouteNames.CURRENT_USER_DETAILS,
  'My business line': RouteNames.BUSINESS_LINE,
  Notifications: RouteNames.NOTIFICATION_PREFERENCES,
  Support: RouteNames.LEARN_SUPPORT,
  'Import business contacts': Modals.IMPORT_CONTACTS,
  'Desktop access': RouteNames.DESKTOP_ACCESS,
  'Give feedback': Modals.FEEDBACK_FORM,
  About: RouteNames.ABOUT,
};

// Registers two tests, one with no flags and one with the flag for the new navigation.
for (const [generation, flags] of Object.entries({ old: [], new: ['omob.8809.new.bottom.nav'] })) {
  phoneTest(
    `each row of the hub opens its screen in the ${generation} navigation`,
    { flags, edition: 'Orva Mobile Edition' },
    async (phone) => {
      await phone.open(RouteNames.SETTINGS);
      for (const [row, route] of Object.entries(HUB_ROWS)) {
        await phone.tap(row);
        await phone.reach(route);
        await phone.pressBack();
        // The next row exists only on the hub, so the tap must wait until the hub is back.
        await phone.reach(RouteNames.SETTINGS);
      }
    },
  );
}
