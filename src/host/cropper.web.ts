/*
 * Lets the user crop a picture in a modal browser dialog. The canvas is preview and result at
 * once: it has the target's pixel size, styles merely shrink it on screen, and dragging or zooming
 * redraws it. `cropPicture` waits for the dialog to close and then keeps whatever the canvas
 * shows.
 */
import { keepPicture, readContent } from './browserFiles';
import type { PictureSize } from './picture';
import { CARD, CHOICE, makeDialog } from './systemDialog';

const PREVIEW_SIDE = 280;
const MAX_ZOOM = 5;

/** Draws the chosen part of a picture on a canvas: dragging moves the picture, `setZoom` enlarges it. */
function makeCropView(picture: ImageBitmap, target: PictureSize) {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width: Math.round(target.width), height: Math.round(target.height) });
  const centre = { x: picture.width / 2, y: picture.height / 2 };
  // The larger ratio makes the picture cover the canvas without empty edges. For 4000x3000 pixels
  // and a 1000x1000 target it is max(0.25, 0.333), which shows 3000x3000 of them.
  const coverScale = Math.max(canvas.width / picture.width, canvas.height / picture.height);
  let scale = coverScale;

  function draw(): void {
    const [width, height] = [canvas.width / scale, canvas.height / scale];
    // The clamped centre is stored, so dragging beyond an edge builds up no distance to drag back.
    // With 3000 of 4000 pixels visible, x stays within 1500 and 2500.
    centre.x = Math.min(Math.max(centre.x, width / 2), picture.width - width / 2);
    centre.y = Math.min(Math.max(centre.y, height / 2), picture.height - height / 2);
    const [left, top] = [centre.x - width / 2, centre.y - height / 2];
    canvas.getContext('2d')?.drawImage(picture, left, top, width, height, 0, 0, canvas.width, canvas.height);
  }

  canvas.style.cssText = `max-width:${PREVIEW_SIDE}px;max-height:${PREVIEW_SIDE}px;margin:16px auto;display:block;touch-action:none;cursor:move`;
  canvas.onpointerdown = ({ pointerId }) => canvas.setPointerCapture(pointerId);
  canvas.onpointermove = ({ buttons, movementX, movementY }) => {
    if (!buttons) return;
    // Picture pixels per screen pixel: a 1000 pixel canvas shown 280 wide at scale 0.333 moves
    // about 10.7 for each. The centre moves against the drag, so the picture follows the pointer.
    const picturePixels = canvas.width / canvas.clientWidth / scale;
    centre.x -= movementX * picturePixels;
    centre.y -= movementY * picturePixels;
    draw();
  };
  draw();

  function setZoom(zoom: number): void {
    scale = coverScale * zoom;
    draw();
  }
  return { canvas, setZoom };
}

export async function cropPicture(address: string, target: PictureSize): Promise<string> {
  const { canvas, setZoom } = makeCropView(await createImageBitmap(await readContent(address)), target);
  const dialog = makeDialog('Edit photo');
  const form = dialog.appendChild(document.createElement('form'));
  form.method = 'dialog';
  form.style.cssText = CARD;

  const zoom = document.createElement('input');
  Object.assign(zoom, { type: 'range', min: 1, max: MAX_ZOOM, step: 0.1, value: 1, ariaLabel: 'Zoom' });
  zoom.style.width = '100%';
  zoom.oninput = () => setZoom(zoom.valueAsNumber);
  form.append('Edit photo', canvas, zoom);

  for (const text of ['Crop', 'Cancel']) {
    const button = form.appendChild(document.createElement('button'));
    Object.assign(button, { value: text, textContent: text }).style.cssText = CHOICE;
  }

  document.body.append(dialog);
  dialog.showModal();
  await new Promise((resolve) => (dialog.onclose = resolve));
  dialog.remove();
  // A form with the method `dialog` closes it with the pressed button's value. Closing it with
  // Escape counts as cancelling too.
  if (dialog.returnValue !== 'Crop') throw new Error('User cancelled image selection');
  return keepPicture(canvas, 'cropped');
}
