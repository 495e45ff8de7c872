/*
 * Lists the icons of the composer and the thread, the reactions in two sizes, and the file types.
 */
import type { Group } from '../model';

/**
 * Only the reactions whose file names agree in both sizes stand here. The other three are spelled
 * differently, 'taunt' and 'thumbUp' at 48 but 'taunts' and 'thumbsUp' at 16, so each group writes
 * them out.
 */
const faces = {
  cheer: 'emoji:clapping-hands',
  highFive: 'emoji:raised-hand',
  confetti: 'emoji:party-popper',
};

/**
 * A change of emoji for one of those three has to be made in both reaction groups to keep the
 * sizes alike.
 */
export const messenger: Group[] = [
  {
    folder: 'app/feature/messenger/ui/images/composer',
    files: {
      mention: 'at',
      camera: 'camera',
      photos: 'image',
      attach: 'paperclip',
      magicWand: 'magic-wand',
      product: 'tag',
      wod: 'barbell',
      send: 'paper-plane-right.fill',
      save: 'check.bold',
    },
  },
  {
    folder: 'app/feature/messenger/ui/images/thread',
    files: {
      addReaction: 'smiley',
      everyone: 'megaphone',
      file: 'file',
      arrowDown: 'arrow-down',
      dropDownOpen: 'caret-down',
      dropDownClose: 'caret-up',
      general: 'clock',
      countUpStart: 'timer',
    },
  },
  {
    folder: 'app/feature/messenger/ui/images/reactions',
    size: 48,
    files: {
      ...faces,
      taunt: 'emoji:winking-face-with-tongue',
      thumbUp: 'emoji:thumbs-up',
      thumbDown: 'emoji:thumbs-down',
    },
  },
  {
    folder: 'app/feature/messenger/ui/images/miniReactions',
    size: 16,
    files: {
      ...faces,
      taunts: 'emoji:winking-face-with-tongue',
      thumbsUp: 'emoji:thumbs-up',
      thumbsDown: 'emoji:thumbs-down',
    },
  },
  {
    folder: 'app/assets/images/files',
    size: 37,
    files: {
      excel: 'file-xls',
      file: 'file',
      pdf: 'file-pdf',
      powerpoint: 'file-ppt',
      word: 'file-doc',
      image: 'file-image',
    },
  },
];
