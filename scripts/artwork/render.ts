/*
 * Turns a picture's description into image files held in memory. The shape is read and laid out
 * with its ground as one SVG text, which is then rasterised and encoded as JPEG or PNG. Nothing is
 * written to disk here: the caller receives paths and data.
 */
import { join } from 'node:path';

import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';

import { colors } from '@/ui/theme/colors';
import type { Picture } from './model';
import { readShape } from './shapes';

/**
 * Resolving happens on import, so a missing font package fails at once. The medals' counts need
 * the Barlow Condensed face.
 */
const fontFiles = [
  '@expo-google-fonts/hanken-grotesk/700Bold/HankenGrotesk_700Bold.ttf',
  '@expo-google-fonts/barlow-condensed/700Bold/BarlowCondensed_700Bold.ttf',
].map((file) => require.resolve(file));
/** No picture depends on what the machine has installed. */
export const fonts = { loadSystemFonts: false, fontFiles, defaultFontFamily: 'Hanken Grotesk' };

/** Three short strokes at the upper right of a shape that fills half the disc. */
function spark(side: number): string {
  // SVG's y axis points down, so negative angles lead upwards. With a side of 88, the middle
  // stroke runs from about (65.2, 22.8) to (69.5, 18.5).
  const strokes = [-70, -45, -20].map((angle) => {
    const [x, y] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
    const at = (radius: number): string => `${side * (0.5 + radius * x)} ${side * (0.5 + radius * y)}`;
    return `M${at(0.34)}L${at(0.41)}`;
  });
  return `<path d="${strokes.join('')}" stroke="${colors.orange1}" stroke-width="${side * 0.034}" stroke-linecap="round"/>`;
}

/** A picture as one SVG text, measured in points. */
export function compose({ source, width, height, style, color, ground, share, transform, over }: Picture): string {
  const { viewBox, body } = readShape(source);
  // A share of 0.6 on 56 points gives a box of 33.6, set in by 11.2 on each side.
  const [w, h] = [width * share, height * share];
  const ink = colors[color];
  const still =
    `<svg x="${(width - w) / 2}" y="${(height - h) / 2}" width="${w}" height="${h}" viewBox="${viewBox}" ` +
    `fill="${ink}" color="${ink}">${body}</svg>`;
  // What lies over the shape stays outside the transform, so a medal's rim keeps its size while
  // its barbell shrinks.
  const shape = (transform ? `<g transform="${transform}">${still}</g>` : still) + over;
  const disc = `<circle cx="${width / 2}" cy="${height / 2}" r="${Math.min(width, height) / 2}" fill="${colors[ground]}"/>`;
  const layers = {
    plain: shape,
    disc: disc + shape,
    tile: `<rect width="${width}" height="${height}" rx="${Math.min(width, height) * 0.18}" fill="${colors[ground]}"/>${shape}`,
    page: `<rect width="${width}" height="${height}" fill="${colors[ground]}"/>${shape}`,
    shadow:
      '<filter id="soft" x="-20%" y="-20%" width="140%" height="140%">' +
      `<feDropShadow dx="0" dy="${width / 24}" stdDeviation="${width / 24}" flood-color="${colors.black}" flood-opacity="0.5"/>` +
      `</filter><g filter="url(#soft)">${shape}</g>`,
    empty: disc + shape + spark(width),
  };
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${layers[style]}</svg>`;
}

export function drawPng(svg: string, pixelWidth: number): Buffer {
  return new Resvg(svg, {
    fitTo: { mode: 'width', value: pixelWidth },
    font: fonts,
  })
    .render()
    .asPng();
}

/** The files of a picture, by path from the project's folder. */
export async function filesOf(picture: Picture): Promise<{ path: string; data: Buffer }[]> {
  const svg = compose(picture);
  const path = join(picture.folder, picture.file);
  // JPEG has no transparency, hence the white background. It is drawn once, with one pixel per
  // point.
  if (picture.format === 'jpg') {
    const data = await sharp(drawPng(svg, picture.width))
      .flatten({ background: colors.white })
      .jpeg({ quality: 82, mozjpeg: true })
      .toBuffer();
    return [{ path: `${path}.jpg`, data }];
  }
  return Promise.all(
    (picture.format === 'png' ? [1, 2, 3] : [1]).map(async (density) => ({
      path: `${path}${density === 1 ? '' : `@${density}x`}.png`,
      data: await sharp(drawPng(svg, Math.round(picture.width * density)))
        .png({ palette: true, effort: 10, compressionLevel: 9, dither: 0 })
        .toBuffer(),
    })),
  );
}
