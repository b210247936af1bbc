/*
 * Puts a form's fields into a gesture-handler scroll view below a header shade. Handler and shade
 * use the same scroll position, so the shade follows the fields as they move.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import HeaderShade from './HeaderShade.component';
import Page from './Page.component';
import { useScrollPosition } from './useScrollPosition';

/**
 * Made animated so that it accepts the handler from `useScrollPosition`.
 */
const GestureScrollView = Animated.createAnimatedComponent(ScrollView);

/** The body of a form screen: its fields scroll under the header. */
export default function Form({ children, ...page }: Omit<ComponentProps<typeof Page>, 'isScrollView'>) {
  // This component does the scrolling, so the inner `Page` is told not to; otherwise there would
  // be two nested scroll views and two shades.
  const { scrollY, scrollHandler } = useScrollPosition();
  return (
    <View style={styles.form}>
      <HeaderShade scrollY={scrollY} />
      <GestureScrollView
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        onScroll={scrollHandler}
        scrollEventThrottle={1}
      >
        <Page {...page} isScrollView={false}>
          {children}
        </Page>
      </GestureScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1, overflow: 'hidden' },
  content: { flexGrow: 1 },
});
