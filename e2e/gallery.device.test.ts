/*
 * Exercises the gallery's device page: permission prompts, picking a picture and shrinking a
 * video. One session is opened before the tests and shared by them, so state such as permissions
 * carries over. A test presses a button by its name and reads the result from the element whose
 * test id is that same name; `pick` adds a file chooser between those two steps.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { open, type Session } from './harness.ts';

let session: Session;
let page: Page;

before(async () => {
  session = await open({ target: 'gallery', path: '/#/device' });
  page = session.page;
});
after(() => session.close());

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

async function outcomeOf(name: string): Promise<string> {
  // The pattern needs at least one character, so an outcome that is still empty is waited out
  // instead of being returned.
  const outcome = page.getByTestId(name).filter({ hasText: /./ });
  await outcome.waitFor();
  return outcome.innerText();
}

async function pick(name: string, file: { name: string; mimeType: string; buffer: Buffer }): Promise<string> {
  // The wait starts before the press, because a chooser that opened earlier would be missed.
  const chooser = page.waitForEvent('filechooser');
  await press(name);
  await (await chooser).setFiles(file);
  return outcomeOf(name);
}

/** Noise, which no encoder makes small by itself. */
async function recordNoise(): Promise<Buffer> {
  const address = await page.evaluate(async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 480, height: 270 });
    const context = canvas.getContext('2d')!;
    const picture = context.createImageData(480, 270);
    const drawing = setInterval(() => {
      // Pixels are stored as red, green, blue and alpha, so the bytes 3, 7, 11 and so on are set
      // to 255 to keep the picture opaque.
      for (let i = 0; i < picture.data.length; i += 1)
        picture.data[i] = i % 4 === 3 ? 255 : Math.random() * 256;
      context.putImageData(picture, 0, 0);
    }, 50);
    const recorder = new MediaRecorder(canvas.captureStream(), { videoBitsPerSecond: 20_000_000 });
    // The handler is in place before recording starts. As `start` gets no time slice, the data
    // comes in one piece after `stop`.
    const recorded = new Promise<Blob>((resolve) => (recorder.ondataavailable = ({ data }) => resolve(data)));
    recorder.start();
    setTimeout(() => recorder.stop(), 1000);
    const video = await recorded;
    clearInterval(drawing);
    // Only serialisable values can leave the page, so the Blob travels as a data URL and is
    // decoded to bytes in Node.
    const reader = new FileReader();
    const read = new Promise((resolve) => (reader.onload = resolve));
    reader.readAsDataURL(video);
    await read;
    return String(reader.result);
  });
  return Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
}

test('a permission refused twice is blocked, until the settings allow it', async () => {
  for (const expected of ['denied', 'blocked']) {
    await press('Ask for the camera');
    await page.getByRole('alertdialog').getByText('Don’t allow').click();
    assert.equal(await outcomeOf('Ask for the camera'), expected);
  }
  // This time no dialog is answered: once blocked, the request has to settle without a prompt.
  await press('Ask for the camera');
  assert.equal(await outcomeOf('Ask for the camera'), 'blocked');
  await page.evaluate("orvaHost.permissions.set('camera', 'granted')");
  await press('Ask for the camera');
  assert.equal(await outcomeOf('Ask for the camera'), 'granted');
});

test('a picture can be picked', async () => {
  // The screenshot has the shape of the window, so the expected ratio of 2.16 depends on the
  // viewport.
  const buffer = await page.screenshot();
  assert.match(
    await pick('Pick a picture', { name: 'shop.png', mimeType: 'image/png', buffer }),
    /^shop\.png, ratio 2\.16/,
  );
});

test('a video of more than a minute is refused', async () => {
  const buffer = readFileSync(new URL('fixtures/61-seconds.mp4', import.meta.url));
  assert.equal(
    await pick('Shrink a video', { name: 'long.mp4', mimeType: 'video/mp4', buffer }),
    'media_duration_exceeded',
  );
});

test('a video within the limits is made smaller, by files of the app’s own origin', async () => {
  const foreign: string[] = [];
  // Listening begins before the pick, so that whatever is loaded for the shrinking is recorded
  // too. Addresses with blob: or data: need no server and do not count.
  page.on('request', (request) => {
    if (!request.url().startsWith(session.service.url) && !/^(blob|data):/.test(request.url()))
      foreign.push(request.url());
  });
  const outcome = await pick('Shrink a video', {
    name: 'my clip.webm',
    mimeType: 'video/webm',
    buffer: await recordNoise(),
  });
  // Inside this test `before` and `after` are byte counts and hide the imported hooks. An outcome
  // of another form fails with its own text as the message.
  const [, before, after] = /^(\d+) bytes became (\d+)$/.exec(outcome) ?? assert.fail(outcome);
  assert.ok(Number(after) > 1000 && Number(after) < Number(before), outcome);
  assert.deepEqual(foreign, []);
});
