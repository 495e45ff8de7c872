import type { FontFiles } from './types';

/** In the browser a file is known by its address. */
export async function registerFonts(files: FontFiles): Promise<void> {
  await Promise.all(
    Object.entries(files).map(async ([name, address]) => {
      const font = new FontFace(name, `url("${address}")`);
      document.fonts.add(font);
      await font.load();
    }),
  );
}
