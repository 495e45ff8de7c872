/*
 * Draws faceless head and shoulder portraits on a 300 by 300 square, from a list of people that
 * name their skin, hair and ground by key. `bust` gives the person without a ground, so that other
 * drawings can set one into a scene of their own, while `portraits` adds the coloured square and a
 * numbered name. The paths share fixed coordinates around x 150, so a new hair style has to fit
 * the same head.
 */
import { colors } from '@/ui/theme/colors';

const SKINS = {
  fair: { skin: '#F2C9A8', shade: '#DDAA85' },
  light: { skin: '#E0A982', shade: '#C98F68' },
  tan: { skin: '#C68B64', shade: '#AB724D' },
  brown: { skin: '#9A6242', shade: '#7F4D32' },
  dark: { skin: '#6B4330', shade: '#543324' },
};
const GROUNDS = { blue: '#CDE6EE', peach: '#F6DCCB', green: '#D3E6D6', lilac: '#E3DBEA' };

/** Behind the head, and over it. */
const HAIR = {
  crop: {
    back: '',
    front: 'M101 128c-9-48 6-78 49-80 44-2 60 32 49 80-5-14-8-26-12-34-26 4-54 0-70-10-6 12-12 26-16 44Z',
  },
  curls: {
    back: 'M150 28c44 0 74 28 74 66 0 30-14 48-26 56H102c-12-8-26-26-26-56 0-38 30-66 74-66Z',
    front: 'M98 124c-4-46 19-72 52-72s56 26 52 72c-8-26-27-38-52-38s-44 12-52 38Z',
  },
  tied: {
    back: '',
    front: 'M102 124c-8-48 10-76 48-76s56 28 48 76c-6-26-22-44-48-44s-42 18-48 44Z',
  },
  long: {
    back: 'M150 42c42 0 62 30 62 70 0 40 4 84 12 140H76c8-56 12-100 12-140 0-40 20-70 62-70Z',
    front: 'M102 130c-10-50 8-82 50-82s56 32 46 82c-8-24-20-40-40-50-12 20-32 36-56 50Z',
  },
  bun: {
    back: 'M150 12a26 26 0 1 1 0 52 26 26 0 0 1 0-52Z',
    front: 'M102 124c-8-48 10-76 48-76s56 28 48 76c-6-26-22-44-48-44s-42 18-48 44Z',
  },
};
/**
 * The second subpath, around the mouth, runs against the direction of the first. Under SVG's
 * default fill rule that makes it a hole through which the skin shows; drawn the other way round
 * it would be filled.
 */
const BEARD =
  'M104 122c4 12 10 18 20 18 16-8 36-8 52 0 10 0 16-6 20-18 4 44-16 72-46 72s-50-28-46-72Zm34 36c8 6 16 6 24 0-6-6-18-6-24 0Z';

interface Person {
  skin: keyof typeof SKINS;
  hair: keyof typeof HAIR;
  hairColor: string;
  ground: keyof typeof GROUNDS;
  shirt: string;
  beard?: boolean;
}

/** Head and shoulders, without a face: nobody in particular. */
export function bust({ skin: tone, hair, hairColor, shirt, beard }: Omit<Person, 'ground'>): string {
  const { skin, shade } = SKINS[tone];
  const { back, front } = HAIR[hair];
  // The order makes the layers: hair behind the head, neck in the darker shade, shirt over the
  // foot of the neck, face over its top, then beard and front hair.
  return (
    `<path d="${back}" fill="${hairColor}"/>` +
    `<path d="M122 160h56v34c0 14 6 22 14 28-14 26-70 26-84 0 8-6 14-14 14-28Z" fill="${shade}"/>` +
    `<path d="M26 312c0-52 32-80 88-90 8 18 64 18 72 0 56 10 88 38 88 90Z" fill="${shirt}"/>` +
    `<path d="M150 56c32 0 49 24 49 62 0 42-21 76-49 76s-49-34-49-76c0-38 17-62 49-62Z" fill="${skin}"/>` +
    (beard ? `<path d="${BEARD}" fill="${hairColor}"/>` : '') +
    `<path d="${front}" fill="${hairColor}"/>`
  );
}

export const skinOf = ({ skin }: Person): string => SKINS[skin].skin;

/**
 * Positions count: the index gives the portrait's number, and `phones` picks people by index. A
 * new person belongs at the end, since one put in between would rename and exchange those after
 * it.
 */
export const PEOPLE: Person[] = [
  { skin: 'tan', hair: 'crop', hairColor: '#241A17', ground: 'blue', shirt: colors.dark },
  { skin: 'dark', hair: 'curls', hairColor: '#1B1412', ground: 'peach', shirt: colors.lightBlue },
  { skin: 'fair', hair: 'crop', hairColor: '#B98442', ground: 'green', shirt: colors.gray },
  { skin: 'brown', hair: 'long', hairColor: '#1F1716', ground: 'lilac', shirt: '#8A2450' },
  { skin: 'fair', hair: 'bun', hairColor: '#C99A55', ground: 'blue', shirt: colors.lightBlue },
  { skin: 'light', hair: 'curls', hairColor: '#6A3B22', ground: 'lilac', shirt: colors.green },
  { skin: 'light', hair: 'tied', hairColor: '#5B2E1E', ground: 'green', shirt: colors.lightBlue },
  { skin: 'brown', hair: 'crop', hairColor: '#1F1716', ground: 'peach', shirt: colors.dark, beard: true },
  { skin: 'fair', hair: 'long', hairColor: '#8C4A26', ground: 'blue', shirt: colors.orange1 },
  { skin: 'tan', hair: 'bun', hairColor: '#3B2417', ground: 'peach', shirt: colors.dark },
];

/**
 * Numbers start at 1 and have two digits: index 0 becomes `portrait-01`, index 9 `portrait-10`.
 */
export const portraits = Object.fromEntries(
  PEOPLE.map((person, index) => [
    `portrait-${String(index + 1).padStart(2, '0')}`,
    () =>
      '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 300">' +
      `<rect width="300" height="300" fill="${GROUNDS[person.ground]}"/>${bust(person)}</svg>`,
  ]),
);
