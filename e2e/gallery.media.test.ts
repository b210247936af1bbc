/*
 * Plays, records, photographs and pages through media in the gallery. A test shows one numbered
 * example, presses its buttons and waits with `see` for the status text that the example prints.
 * Where the text is not enough, `until` polls an expression inside the page, often on the
 * `orvaHost` object, which exposes the state of sound, camera and audio mode. Page errors are
 * checked after each test, so that a failure appears next to the test that met it.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { openGallery } from './galleryPage.ts';
import { readQRCode } from './readQRCode.ts';

const { page, pageErrors, press, show } = openGallery();
afterEach(() => assert.deepEqual(pageErrors(), []));

/**
 * A string has to match the whole text, so "page 1" would not be satisfied by "page 10".
 */
const see = (text: string | RegExp) => page().getByText(text, { exact: true }).waitFor();
/**
 * The expression is passed as a string because it runs in the page, where its globals exist, and
 * it is polled until it is truthy.
 */
const until = (expression: string) => page().waitForFunction(expression);
const allow = () =>
  page().getByRole('alertdialog').getByRole('button', { name: 'Allow', exact: true }).click();

async function drag(from: [number, number], to: [number, number]): Promise<void> {
  await page().mouse.move(...from);
  await page().mouse.down();
  // The intermediate moves give the gesture a path to follow instead of a single jump.
  await page().mouse.move(...to, { steps: 12 });
  // Without a pause it could count as a flick, whose measured velocity is erratic on a busy machine.
  await page().waitForTimeout(200);
  await page().mouse.up();
}

test('a sound plays through the earpiece, pauses, seeks with the slider and ends at the start', async () => {
  await show('playback/0');
  await see('loaded 12.6 s');
  await press('Earpiece');
  await press('Play');
  // A position above 0 shows that the sound really advances and was not merely started.
  await until('orvaHost.sound.list()[0].position > 0');
  assert.equal(await page().evaluate('orvaHost.appInfo.audioMode'), 'IN_COMMUNICATION');
  await press('Pause');
  await until("!orvaHost.sound.list()[0].isPlaying && orvaHost.appInfo.audioMode === 'NORMAL'");

  const { x, y, width, height } = (await page().getByRole('slider').boundingBox())!;
  // The release at 60 percent of 12.6 seconds stands for about 7.6, hence the check for more than
  // 7. Play is not pressed again, so the end has to follow from the drag alone.
  await drag([x + width / 3, y + height / 2], [x + width * 0.6, y + height / 2]);
  assert.ok((await page().evaluate<number>('orvaHost.sound.list()[0].position')) > 7);
  await see('ended');
  await until('!orvaHost.sound.list()[0].isPlaying && orvaHost.sound.list()[0].position === 0');
});

test('a missing sound and an unplayable video report a failure', async () => {
  for (const example of ['playback/1', 'playback/4']) {
    await show(example);
    await see('failed');
  }
});

test('a recording has a duration and plays to its end', async () => {
  await show('playback/2');
  await press('Record');
  await allow();
  // Waiting for a figure other than 0 ensures that something has been recorded before Stop. The
  // loaded duration is checked more loosely than the recorded one: 1040 ms and 0.9 s would both
  // pass.
  await see(/^recording [1-9]/);
  await press('Stop');
  await see(/^recorded \d{4,} ms$/);
  await see(/^loaded (0\.[5-9]|[1-9])/);
  await press('Play');
  await see('ended');
});

test('a video reports its duration and proportions, plays and rewinds', async () => {
  await show('playback/3');
  await see('loaded 4.0 s, ratio 1.33');
  await press('Play');
  await see(/^at \d s$/);
  await see('ended');
  await until("document.querySelector('video').currentTime === 0");
});

test('an animation reports the end of each play, and can hold a frame', async () => {
  await show('playback/5');
  await see('finished 1');
  // The path data serves as a fingerprint of the drawn frame: it must differ halfway and be the
  // same again after a full play.
  const shape = () => page().getByTestId('animation').locator('g > path').getAttribute('d');
  const whole = await shape();
  await press('Halfway');
  assert.notEqual(await shape(), whole);
  await press('Play');
  await see('finished 2');
  assert.equal(await shape(), whole);
});

test('the camera starts with the permission, and its photo can be cropped', async () => {
  // An active stream may not have delivered a picture yet, so the width of the video must be known
  // as well.
  const isRunning =
    "document.querySelector('video').srcObject?.active && document.querySelector('video').videoWidth > 0";
  await show('pictures/0');
  await press('Start');
  await allow();
  await until(isRunning);
  await press('Focus');
  await press('Zoom');
  await press('Photo');
  await press('Cancel');
  await see('User cancelled image selection');

  // The id of the old stream is kept, because after Flip that stream could still satisfy
  // `isRunning` by itself.
  const stream = await page().evaluate<string>("document.querySelector('video').srcObject.id");
  await press('Flip');
  await until(`document.querySelector('video').srcObject.id !== '${stream}' && ${isRunning}`);
  await press('Photo');
  await page().getByRole('slider', { name: 'Zoom' }).fill('2');
  await press('Crop');
  await see('cropped to 700 x 400');
  // The cancelled photo is listed too, since it was taken before the crop was given up.
  assert.deepEqual(await page().evaluate('[orvaHost.camera.focusPoints, orvaHost.camera.photos]'), [
    [{ x: 40, y: 60 }],
    [
      { position: 'back', flash: 'on', zoom: 8 },
      { position: 'front', flash: 'off', zoom: 4 },
    ],
  ]);

  await press('Stop');
  await until("!document.querySelector('video').srcObject.active");
});

test('a downloaded picture still shows after a reload, and can be saved, shared and deleted', async () => {
  await show('pictures/1');
  await press('Download');
  await see('loaded 1200 x 800');
  // After a reload nothing is left in the page's memory, so the picture must come from where it
  // was stored.
  await page().reload();
  await see('loaded 1200 x 800');

  // The event is awaited from before the press, as a quick download could otherwise go unnoticed.
  const saved = page().waitForEvent('download');
  await press('Save');
  assert.equal((await saved).suggestedFilename(), 'fresh bread.jpg');
  const shared = page().waitForEvent('download');
  await press('Share');
  await page().getByRole('alertdialog').getByRole('button', { name: 'Save' }).click();
  // `failure` waits for the download to end and gives null when it succeeded.
  assert.equal(await (await shared).failure(), null);

  await press('List');
  await see(/^documents: .*fresh bread\.jpg/);
  await press('Delete');
  // The lookahead rejects a list that still mentions bread anywhere after the label.
  await see(/^documents: (?!.*bread)/);
  await page().reload();
  await see('failed');
});

test('the zoom pager turns pages, and reports a tap and a downward swipe', async () => {
  await show('pictures/2');
  await see('page 1');
  await drag([340, 400], [40, 400]);
  await see('page 2');
  await page().mouse.click(195, 400);
  await see('tapped');
  await drag([195, 300], [195, 600]);
  await see('swiped down');
});

test('the zoom pager enlarges a page on a pinch', async () => {
  await show('pictures/2');
  await see('page 1');
  // Playwright's mouse is a single pointer, so two fingers are sent through the DevTools protocol,
  // which ties this test to Chromium.
  const touch = await page().context().newCDPSession(page());
  // The fingers lie on either side of x 195: a spread of 30 puts them at 165 and 225. They end 320
  // pixels apart instead of 60, and steady ids let the page follow each one.
  const fingers = (spread: number) =>
    [-spread, spread].map((offset, id) => ({ id, x: 195 + offset, y: 400 }));
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingers(30) });
  for (let spread = 40; spread <= 160; spread += 10)
    await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingers(spread) });
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await until('document.querySelector(\'img[src$="bread.jpg"]\').getBoundingClientRect().width > 600');
});

test('the pager opens at its start page and follows a dot', async () => {
  // If the image is absent, the result is NaN, which is not below 1, so polling continues.
  // Otherwise its left edge must be within a pixel of the window's.
  const isShown = (name: string) =>
    until(`Math.abs(document.querySelector('img[src$="${name}"]')?.getBoundingClientRect().x) < 1`);
  await show('pictures/3');
  await isShown('bread.jpg');
  await page().getByRole('tab', { name: 'Page 3 of 3' }).click();
  await isShown('storefront.jpg');
  await page().getByRole('tab', { name: 'Page 3 of 3', selected: true }).waitFor();
});

test('the QR code can be scanned, with its logo and letters outside ASCII', async () => {
  await show('pictures/4');
  // The logo must have loaded first, or the scan would not show that the code stays readable with
  // it.
  await until('document.querySelector("img")?.complete');
  assert.match(
    await readQRCode(page().getByRole('img', { name: 'Contact card' })),
    /^BEGIN:VCARD\n.*FN:Zoë Müller\n.*END:VCARD$/s,
  );
});
