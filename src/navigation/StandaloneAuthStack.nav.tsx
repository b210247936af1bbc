/*
 * Shows the signed-out screens once a promise has answered which of them comes first. Until then a
 * white view fills the space, because the navigator takes its initial route when it mounts and
 * could not be given one later.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme/DesignSystem';
import { getScreens } from './appScreens';
import { renderScreens, Stack } from './createStack';
import { renderHeader } from './headers/DoubleTapGuard.component';
import { cardStyle } from './navigatorOptions';
import type { RouteName } from './routes';
import { withBoundary } from './ScreenBoundary.component';

/** Every screen that can be reached while nobody is signed in. */
export function StandaloneAuthStack({ getInitialRoute }: { getInitialRoute: () => Promise<RouteName> }) {
  const [initialRouteName, setInitialRouteName] = useState<RouteName | null>(null);

  // A function with a new identity starts the lookup again, so callers should pass a stable one.
  // Once the navigator is mounted, a later answer no longer moves it.
  useEffect(() => {
    void getInitialRoute().then(setInitialRouteName);
  }, [getInitialRoute]);

  if (!initialRouteName) return <View style={styles.undecided} />;
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenLayout={withBoundary}
      screenOptions={{
        cardStyle,
        header: renderHeader,
        headerMode: 'screen',
        keyboardHandlingEnabled: false,
      }}
    >
      {renderScreens(getScreens().preLogin)}
    </Stack.Navigator>
  );
}

const styles = StyleSheet.create({
  undecided: { width: '100%', height: '100%', backgroundColor: colors.colorWhite },
});
