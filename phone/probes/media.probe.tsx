/*
 * Gathers the app's media functions and components in one module that a test can load as a probe,
 * and adds a camera whose zoom is a plain number.
 */
import { useSharedValue } from 'react-native-reanimated';
import { Camera } from '../../src/host/camera';
import type { CameraProps } from '../../src/host/cameraTypes';

export { createSound } from '../../src/device/sound';
export { Animation } from '../../src/host/animation';
export { cropPicture } from '../../src/host/cropper';
export { listFiles } from '../../src/host/files';
export { openLibrary } from '../../src/host/mediaPicker';
export { savePicture } from '../../src/host/photoLibrary';
export { getPictureSize, Picture } from '../../src/host/picture';
export { startRecording } from '../../src/host/recorder';
export { shareFile } from '../../src/host/share';
export { Slider } from '../../src/host/slider';
export { convertVideo, makeThumbnail, probeVideo } from '../../src/host/video';
export { VideoView } from '../../src/host/videoView';
export { ZoomPager } from '../../src/host/zoomPager';

/**
 * The shared value is created by a hook, so it needs a component. `factor` is only its initial
 * value: changing the prop later does not move the zoom.
 */
export function ZoomedCamera({ factor, ...props }: Omit<CameraProps, 'zoom'> & { factor: number }) {
  return <Camera {...props} zoom={useSharedValue(factor)} />;
}
