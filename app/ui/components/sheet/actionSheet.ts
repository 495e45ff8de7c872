import { moreMenu } from '../../texts/moreMenu';

export interface ActionSheetOption {
  option: string;
  action?: (() => void) | undefined;
  destructive?: boolean;
  /** Shown, but not to be chosen. */
  disable?: boolean;
  /** Left out of the sheet. */
  hide?: boolean;
}

/** All indexes count among the shown options; -1 means none. */
export interface ActionSheetRecord {
  title?: string | undefined;
  options: string[];
  destructiveButtonIndex: number;
  cancelButtonIndex: number;
  disabledButtonIndexes: number[];
}

export type ShowActionSheet = (
  sheet: ActionSheetRecord,
  onChoice: (index: number) => void,
  onCancel?: () => void,
) => void;

/** Gives a function that shows the options as an action sheet each time it is called. */
export const buildActionSheet =
  (options: ActionSheetOption[] = [], show: ShowActionSheet = () => undefined, title?: string) =>
  (): void => {
    const shown = options.filter(({ hide }) => !hide);
    const cancelButtonIndex = shown.findIndex(({ option }) => option === moreMenu.cancel);
    show(
      {
        title,
        options: shown.map(({ option }) => option),
        destructiveButtonIndex: shown.findIndex(
          ({ option, destructive }) => option === moreMenu.delete || destructive === true,
        ),
        cancelButtonIndex,
        disabledButtonIndexes: shown.flatMap(({ disable }, index) => (disable ? [index] : [])),
      },
      (index) => shown[index]?.action?.(),
      shown[cancelButtonIndex]?.action,
    );
  };

/** @public Binds arguments to an option's action, whatever it will be called with. */
export const defer =
  <Args extends unknown[]>(run: (...args: Args) => void, ...args: Args) =>
  (): void =>
    run(...args);
