import type { AnimationItem } from 'lottie-web';
import lottie from 'lottie-web/build/player/lottie_light';
import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationProps } from './animationTypes';

/** The native package's own browser player downloads its engine from a third party; this one is bundled. */
export function Animation({ ref, source, autoPlay = false, onFinish, style, testID }: AnimationProps) {
  const container = useRef<HTMLDivElement>(null);
  const player = useRef<AnimationItem>(null);
  const finish = useEffectEvent(() => onFinish?.());

  useLayoutEffect(() => {
    if (!container.current) return undefined;
    const loaded = lottie.loadAnimation({
      // The player modifies the document that it is given.
      animationData: structuredClone(source),
      autoplay: autoPlay,
      container: container.current,
      loop: false,
    });
    loaded.addEventListener('complete', () => finish());
    player.current = loaded;
    return () => loaded.destroy();
  }, [source, autoPlay]);

  useImperativeHandle(ref, () => ({
    play: () => player.current?.goToAndPlay(0, true),
    showFrame: (frame) => player.current?.goToAndStop(frame - source.ip, true),
  }));

  return (
    <View aria-hidden style={style} testID={testID}>
      <div ref={container} style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
