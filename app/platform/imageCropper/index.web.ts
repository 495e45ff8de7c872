/*
 * Shows a picture in a modal dialog, lets the user drag and zoom it under a circle, and encodes
 * the chosen square as a JPEG. One `Place` carries the choice: the dialog's handlers change it,
 * `draw` limits it, and the last `draw` repeats it at the requested size. This works because a
 * `Place` is measured in parts of the circle and not in pixels.
 */
import { onBackButton } from '../backButton';
import { readPicked } from '../files/copies';
import type { CropPicture } from './types';

const DIALOG = `<style>
.system-crop { width: 100%; height: 100%; max-width: none; max-height: none; padding: 0; border: 0;
  background: #0A1317; color: #FFFFFF; }
.system-crop form { display: flex; flex-direction: column; align-items: center; height: 100%; }
.system-crop canvas { margin-top: auto; border-radius: 50%; outline: 2px solid #FFFFFF; cursor: grab;
  touch-action: none; }
.system-crop input { width: 200px; height: 44px; margin: 24px 0 auto; accent-color: #5CC4DB; }
.system-crop div { display: flex; justify-content: space-between; width: 100%; }
.system-crop button { height: 64px; padding: 0 24px; border: 0; background: none; color: inherit;
  font: 18px BrandonText-Regular, sans-serif; cursor: pointer; }
</style>
<form method="dialog">
  <canvas></canvas>
  <input type="range" aria-label="Zoom" min="1" max="4" step="0.01" value="1">
  <div><button value="">Cancel</button><button value="choose">Choose</button></div>
</form>`;

/** Around the circle. */
const MARGIN = 32;

interface Place {
  zoom: number;
  /** How far the middle is moved, in parts of the circle. */
  x: number;
  y: number;
}

/** Draws the picture so that it fills the canvas, wherever it was moved. */
function draw(canvas: HTMLCanvasElement | OffscreenCanvas, picture: ImageBitmap, place: Place): void {
  // The shorter side fills the canvas at zoom 1: a picture of 4000 x 3000 becomes 1.33 wide and 1
  // high.
  const scale = place.zoom / Math.min(picture.width, picture.height);
  const [width, height] = [picture.width * scale, picture.height * scale];
  const limit = (position: number, size: number) => Math.max(-(size - 1) / 2, Math.min((size - 1) / 2, position));
  // The limits keep the edges outside the canvas; at 1.33 wide, x stays within 0.167 either way.
  // They are written back so that dragging past an edge doesn't add up, and zooming out pulls the
  // picture in again.
  place.x = limit(place.x, width);
  place.y = limit(place.y, height);
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  // Makes the canvas one unit wide, whatever its pixels. It replaces the previous transform, so
  // repeated drawing doesn't multiply the scale.
  context.setTransform(canvas.width, 0, 0, canvas.width, 0, 0);
  context.drawImage(picture, (1 - width) / 2 + place.x, (1 - height) / 2 + place.y, width, height);
}

const choosePlace = (picture: ImageBitmap) =>
  new Promise<Place | null>((resolve) => {
    const place = { zoom: 1, x: 0, y: 0 };
    const dialog = Object.assign(document.createElement('dialog'), { className: 'system-crop', innerHTML: DIALOG });
    dialog.ariaLabel = 'Move and Scale';
    const canvas = dialog.querySelector('canvas') as HTMLCanvasElement;
    const zoom = dialog.querySelector('input') as HTMLInputElement;
    const side = Math.min(window.innerWidth - 2 * MARGIN, window.innerHeight / 2);
    // The canvas has as many pixels as the screen really shows, while its style keeps the size in
    // CSS pixels.
    canvas.width = canvas.height = side * window.devicePixelRatio;
    canvas.style.width = `${side}px`;
    zoom.oninput = () => {
      place.zoom = Number(zoom.value);
      draw(canvas, picture, place);
    };
    // Keeps the moves coming when the pointer leaves the canvas during a drag.
    canvas.onpointerdown = ({ pointerId }) => canvas.setPointerCapture(pointerId);
    canvas.onpointermove = ({ buttons, movementX, movementY }) => {
      if (buttons === 0) return;
      // 30 pixels on a circle of 300 are 0.1, the unit of `Place`.
      place.x += movementX / side;
      place.y += movementY / side;
      draw(canvas, picture, place);
    };
    /** Escape, too, is meant for the dialog and not for the screen below. */
    const leaveBackButton = onBackButton(() => {
      dialog.close();
      return true;
    });
    // Both buttons, Escape and the back button all end here, so the back button is released and
    // the promise settled in one spot. Only the button "choose" yields a place.
    dialog.onclose = () => {
      leaveBackButton();
      dialog.remove();
      resolve(dialog.returnValue === 'choose' ? place : null);
    };
    draw(canvas, picture, place);
    // A dialog must be in the document before `showModal`, which throws otherwise.
    document.body.append(dialog);
    dialog.showModal();
  });

/** Plays the phone's own cropper: the pointer moves the picture, the slider enlarges it. */
export const cropPicture: CropPicture = async (uri, pixels) => {
  // A picture that can't be read or decoded becomes null, and the dialog is never opened.
  const picture = await readPicked(uri)
    .then((content) => createImageBitmap(content))
    .catch(() => null);
  const place = picture && (await choosePlace(picture));
  if (!place) return null;
  const canvas = new OffscreenCanvas(pixels, pixels);
  draw(canvas, picture, place);
  const content = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  // The type is taken from the blob, since a browser may encode PNG where it lacks the requested
  // format.
  return { uri: URL.createObjectURL(content), contentType: content.type };
};
