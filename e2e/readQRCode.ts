import jsQR from 'jsqr';
import type { Locator } from 'playwright-core';

/** The text that a scanner reads from the element as it is rendered; empty when it finds no code. */
export async function readQRCode(element: Locator): Promise<string> {
  const shot = await element.screenshot();
  const { pixels, width, height } = await element.page().evaluate(async (base64) => {
    const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${base64}`)).blob());
    const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!;
    context.drawImage(picture, 0, 0);
    const { data, width, height } = context.getImageData(0, 0, picture.width, picture.height);
    return { pixels: data, width, height };
  }, shot.toString('base64'));
  return jsQR(new Uint8ClampedArray(pixels), width, height)?.data ?? '';
}
