import type { colors } from '@/ui/theme/colors';

type Palette = typeof colors;

/** Names of the palette's single colours. */
export type Color = { [Name in keyof Palette]: Palette[Name] extends string ? Name : never }[keyof Palette];

/** Points: the side of a square, or width and height. */
export type Size = number | readonly [width: number, height: number];

/**
 * Where a shape comes from:
 * - `barbell`, `barbell.fill`, `barbell.bold`: the icon set, in one of its weights
 * - `emoji:party-popper`: the emoji pictures, in their own colours
 * - `mark:visa`: the mark of a maker
 * - `draw:gym/kettlebell`: our own drawing, the file `drawn/gym/kettlebell.svg` or a function of that name in
 *   `drawings`; what it paints in `currentColor` takes the colour
 */
export type Source = string;

export interface Look {
  size?: Size;
  color?: Color;
  style?: Style;
  /** Colour behind the shape; for the styles that have a ground. */
  ground?: Color;
  /** How much of the picture's width the shape takes, 0 to 1. */
  share?: number;
  /** An SVG transform of the shape in the finished picture, in points. */
  transform?: string;
  /** SVG text drawn over the shape, in points. */
  over?: string;
}

export type Style =
  /** The shape alone, filling the picture. */
  | 'plain'
  /** In the accent on a pale disc. */
  | 'disc'
  /** The same on a pale square with round corners. */
  | 'tile'
  /** The same on a ground that fills the whole picture. */
  | 'page'
  /** White with a soft shadow, to stand on photos. */
  | 'shadow'
  /** A smaller shape on the disc with a small ember spark, for pages that have nothing to show. */
  | 'empty';

export type Format = 'png' | 'onePng' | 'jpg';

export interface Group extends Look {
  folder: string;
  /** `png` makes a file for each of three screen densities. The others make one, and count its size in pixels. */
  format?: Format;
  files: Readonly<Record<string, Source | (Look & { source: Source })>>;
}

/** One picture, with all that its group leaves open filled in. */
export interface Picture {
  folder: string;
  file: string;
  source: Source;
  format: Format;
  width: number;
  height: number;
  style: Style;
  color: Color;
  ground: Color;
  share: number;
  transform: string;
  over: string;
}

const STYLES: Record<Style, { color: Color; ground: Color; share: number }> = {
  plain: { color: 'dark', ground: 'transparent', share: 1 },
  disc: { color: 'lightBlue', ground: 'accentTint', share: 2 / 3 },
  tile: { color: 'lightBlue', ground: 'accentTint', share: 2 / 3 },
  page: { color: 'lightBlue', ground: 'accentTint', share: 2 / 3 },
  shadow: { color: 'white', ground: 'transparent', share: 1 },
  empty: { color: 'lightBlue', ground: 'accentTint', share: 1 / 2 },
};

export function picturesOf({ folder, format = 'png', files, ...shared }: Group): Picture[] {
  return Object.entries(files).map(([file, entry]) => {
    const { source, ...own } = typeof entry === 'string' ? { source: entry } : entry;
    const { size = 24, style = 'plain', ...look } = { ...shared, ...own };
    const [width, height] = typeof size === 'number' ? [size, size] : size;
    return { folder, file, source, format, width, height, style, transform: '', over: '', ...STYLES[style], ...look };
  });
}
