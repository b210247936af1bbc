/*
 * Exercises the wrappers for sound, video, camera, pictures and widgets against the phone's
 * simulated devices. Each test gets the probe's exports from mediaTest, once the app has started
 * signed out. The steps call or render an export, and where an outcome would come from the
 * hardware or the user, they trigger it on the device. Callbacks append to one array per scenario,
 * so the final comparison checks their order and number as well as their values.
 */
import assert from 'node:assert/strict';
import { createElement } from 'react';
import type { AnimationProps } from '../src/host/animationTypes.ts';
import type { CameraHandle } from '../src/host/cameraTypes.ts';
import type { Phone } from './harness/Phone.ts';
import { phoneTest } from './harness/phoneTest.ts';
import type * as Media from './probes/media.probe.tsx';

/** The host modules alone, without a screen or a session. */
const mediaTest = (name: string, steps: (phone: Phone, media: typeof Media) => Promise<void>) =>
  phoneTest(name, { account: null }, (phone) => steps(phone, phone.load('phone/probes/media.probe.tsx')));

mediaTest('a sound plays to its end, and a recording is kept', async (phone, media) => {
  const events: string[] = [];
  const sound = media.createSound(phone.disk.addFile('m4a'), {
    onLoad: (duration) => events.push(`loaded ${duration}`),
    onEnd: () => events.push('ended'),
  });
  // The array's length is the signal: one entry once loaded, two after the end.
  await phone.until('the sound to load', () => events.length > 0);
  sound.setEarpiece(true);
  sound.play();
  // Ends the playback on demand, so the test need not sit through it.
  phone.device.audio.finish();
  await phone.until('the sound to end', () => events.length > 1);
  sound.release();
  assert.deepEqual(events, ['loaded 12', 'ended']);

  // This must come before the grant, since the same call succeeds after it.
  await assert.rejects(media.startRecording(), /permission/);
  phone.device.permissions.grant('RECORD_AUDIO');
  const { file } = await (await media.startRecording()).stop();
  // The recording must be the only file in its folder, so a leftover or a second copy fails too.
  assert.deepEqual(
    Array.from(await media.listFiles('recordings'), ({ address }) => address),
    [file],
  );
});

mediaTest('a video is probed, shrunk and played', async (phone, media) => {
  const input = phone.disk.addFile('mp4');
  assert.equal((await media.probeVideo(input)).duration, 8);
  phone.disk.readFile((await media.makeThumbnail(input)).uri);
  const target = { width: 640, height: 360, videoRate: 500_000, audioRate: 64_000 };
  await media.convertVideo({ input, output: 'small.mp4', target });
  // The bare output name ends up in the cache folder. A smaller byte count is the evidence that
  // the video was converted.
  assert.ok(phone.disk.readFile('file:///cache/small.mp4').length < phone.disk.readFile(input).length);

  const events: unknown[] = [];
  await phone.render(media.VideoView, {
    uri: input,
    paused: false,
    onLoad: ({ ratio }) => events.push(ratio),
    onEnd: () => events.push('ended'),
  });
  phone.device.video.finish();
  await phone.until('the video to end', () => events.includes('ended'));
  // The ratio is 720 / 1280 = 0.5625. It must come first and once, so a repeated load event would
  // fail here.
  assert.deepEqual(events, [720 / 1280, 'ended']);
});

mediaTest('a photo is taken, cropped, shown, saved and shared', async (phone, media) => {
  phone.device.permissions.grant('CAMERA');
  let camera: CameraHandle | null = null;
  await phone.render(media.ZoomedCamera, {
    // `void` drops the assigned handle, because React can take a ref callback's return value for a
    // cleanup function.
    ref: (handle) => void (camera = handle),
    position: 'back',
    isActive: true,
    factor: 2,
    onError: assert.ifError,
  });
  await phone.until('the zoom', () => phone.calls('CameraController.setZoom').some(([zoom]) => zoom === 2));
  // Null counts as not ready, so this waits for the ref. Both functions are called apart from the
  // handle and therefore cannot rely on `this`.
  const { focus, takePhoto } = await phone.until('the camera', () => camera as CameraHandle | null);
  await focus({ x: 10, y: 20 });
  const cropped = await media.cropPicture(await takePhoto({ flash: 'off' }), { width: 700, height: 400 });

  let width = 0;
  await phone.render(media.Picture, { uri: cropped, onLoad: (size) => (width = size.width) });
  // Nothing waits for `onLoad` here, so it must have fired by the time `render` resolves;
  // otherwise the width is still 0.
  assert.equal(width, (await media.getPictureSize(cropped)).width);
  await media.savePicture(cropped);
  assert.deepEqual(phone.device.pictures.gallery, [cropped]);
  await media.shareFile(cropped, 'image/jpeg');

  const { assets } = await media.openLibrary({
    mediaType: 'photo',
    maxWidth: 800,
    maxHeight: 800,
    durationLimit: 0,
    includeBase64: false,
  });
  // The height stays at 600, under the limit of 800: the picture is not stretched to fill the box.
  assert.equal(assets?.[0].height, 600);
});

mediaTest('the slider, an animation and the zoom pager report to their owner', async (phone, media) => {
  const events: unknown[] = [];
  await phone.render(media.Slider, {
    accessibilityLabel: 'Position',
    value: 0,
    maximumValue: 10,
    minimumTrackTintColor: 'green',
    maximumTrackTintColor: 'gray',
    thumbTintColor: 'green',
    onSlidingComplete: (value) => events.push(value),
  });
  // The value is reported on the slider's own scale, as 4 out of 10 and not as 0.4.
  phone.device.widgets.slideTo(await phone.find(({ name }) => name === 'RNCSlider'), 4);

  const source = { ip: 0, op: 10 } as AnimationProps['source'];
  await phone.render(media.Animation, {
    source,
    style: {},
    autoPlay: true,
    onFinish: () => events.push('finished'),
  });
  phone.device.widgets.finishAnimation(await phone.find(({ name }) => name === 'LottieAnimationView'));
  assert.deepEqual(events, [4, 'finished']);

  const renderItem = (uri: string) => createElement(media.Picture, { uri, testID: 'page' });
  // Naming the item type as string makes `renderItem` receive the photo's address itself.
  await phone.render(media.ZoomPager<string>, { items: [phone.disk.addFile('jpg')], renderItem });
  await phone.find('page');
});
