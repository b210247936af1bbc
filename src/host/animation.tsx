import LottieView from 'lottie-react-native';
import { useImperativeHandle, useRef } from 'react';
import type { AnimationProps } from './animationTypes';

export function Animation({ ref, source, onFinish, ...props }: AnimationProps) {
  const view = useRef<LottieView>(null);
  // The view holds a frame by playing a range of one frame, and reports the end of that too.
  const isHoldingFrame = useRef(false);

  useImperativeHandle(ref, () => ({
    play: () => {
      isHoldingFrame.current = false;
      view.current?.play(source.ip, source.op);
    },
    showFrame: (frame) => {
      isHoldingFrame.current = true;
      view.current?.play(frame, frame);
    },
  }));

  return (
    <LottieView
      {...props}
      ref={view}
      loop={false}
      onAnimationFinish={(isCancelled) => {
        if (!isCancelled && !isHoldingFrame.current) onFinish?.();
      }}
      source={source}
    />
  );
}
