/*
 * Builds the gallery section for banners, a progress bar, a page cross-fade and show/hide motions.
 * The banners are static elements, while the other examples keep a little state and change it at a
 * press of their button. The progress bar gets a fake navigation object whose focus listeners live
 * in a module-level set, and a press fires them after changing the step. The cross-fade takes its
 * functions and animated values from a context, so its pages have to be rendered inside the
 * provider.
 */
import { use, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Animate, { AnimationTypes } from '../../src/components/Animate.component';
import AnimatedProgressBar from '../../src/components/AnimatedProgressBar.component';
import Banner from '../../src/components/Banner.component';
import Button from '../../src/components/Button.component';
import FadeThroughProvider, { FadeThroughContext } from '../../src/components/FadeThroughProvider.component';
import { spacing } from '../../src/theme/DesignSystem';
import { Typography } from '../../src/theme/Typography';
import type { Section } from '../section';

const ignore = () => {};

/** Stands in for the navigation object of a screen that gains focus at each press. */
const listeners = new Set<() => void>();
/**
 * Offers just addListener, the one navigation member defined here. The returned function
 * unsubscribes, and a listener that is not called off stays in the shared set and keeps firing.
 */
const navigation = {
  addListener: (_event: 'focus', listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

function Steps() {
  const [step, setStep] = useState(2);
  return (
    <View style={{ paddingHorizontal: spacing.s3 }}>
      <AnimatedProgressBar current={step} max={6} navigation={navigation} />
      <Button
        onPress={() => {
          // Wraps within 1 to 6, the range the bar shows: 2 gives 3, 5 gives 6, and 6 gives 6 % 6
          // + 1 = 1.
          setStep((step % 6) + 1);
          // Waits a frame so that React can render the new step first. Called straight away, the
          // listeners would still see the values of the render before the press.
          requestAnimationFrame(() => listeners.forEach((listener) => listener()));
        }}
        outline
        text="Next step"
      />
    </View>
  );
}

/**
 * The template type accepts the enum's string values, which also serve as button text. The row has
 * a fixed height of 56, so hiding the 40 high content does not move the rows below.
 */
function Motion({ animation }: { animation: `${AnimationTypes}` }) {
  const [visible, setVisible] = useState(true);
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', height: 56, paddingHorizontal: spacing.s3 }}>
      <Button onPress={() => setVisible(!visible)} outline small text={animation} verticalMargin={0} />
      <Animate animateOnMount={false} animation={animation} height={40} visible={visible}>
        <Typography.body1 style={{ padding: spacing.s1 }}>Here I am</Typography.body1>
      </Animate>
    </View>
  );
}

/** Each press leaves for the next page, as the tab navigator does. */
function Pages() {
  const { fadeIn, fadeOut, opacity, scale } = use(FadeThroughContext);
  const [page, setPage] = useState(1);
  // Runs after mounting and again after a page change, which fades the new page in. The result of
  // fadeIn goes back to React, so it must be nothing or a cleanup function.
  useEffect(() => fadeIn?.(), [fadeIn, page]);
  // Without a provider value the scale falls back to 1 and the opacity stays unset, which leaves
  // the text plainly visible.
  const content = useAnimatedStyle(() => ({
    opacity: opacity?.value,
    transform: [{ scale: scale?.value ?? 1 }],
  }));
  return (
    <View style={{ paddingHorizontal: spacing.s3 }}>
      <Animated.View style={content}>
        <Typography.header3 center>{`Page ${page}`}</Typography.header3>
      </Animated.View>
      <Button onPress={() => fadeOut?.(() => setPage((current) => current + 1))} outline text="Turn over" />
    </View>
  );
}

const section: Section = {
  title: 'Banners, progress and motion',
  examples: [
    {
      name: 'Warning with three actions',
      element: (
        <Banner
          active
          link="Edit"
          onDismiss={ignore}
          secondLink="Learn more"
          title="This contact has no email address."
          warning
        />
      ),
    },
    {
      name: 'Information',
      element: (
        <Banner
          active
          info
          link="Set up"
          title="Set up your business line to call and write from your own number. It takes two minutes."
        />
      ),
    },
    {
      name: 'In one line',
      element: <Banner active icon="slash" inline link="Unblock" title="This number is blocked" />,
    },
    {
      name: 'Text only, long',
      element: (
        <Banner
          active
          noTopBorder
          title="You are offline. What you write is kept on this phone and sent as soon as there is a connection again."
        />
      ),
    },
    { name: 'Progress', element: <Steps /> },
    {
      name: 'Cross-fade',
      element: (
        <FadeThroughProvider>
          <Pages />
        </FadeThroughProvider>
      ),
    },
    {
      name: 'Motions',
      element: (
        <View>
          {Object.values(AnimationTypes).map((animation) => (
            <Motion animation={animation} key={animation} />
          ))}
        </View>
      ),
    },
  ],
};
export default section;
