import { nullScreen as texts } from '../../texts/nullScreens';
import { NullScreenContent } from './NullScreenContent';

type TextNullScreenType =
  | 'contactList'
  | 'groupNotification'
  | 'trainerPicker'
  | 'userGroupFilter'
  | 'clientListSearch'
  | 'clientListFilter'
  | 'productShare'
  | 'viewProduct';

interface Props {
  type: TextNullScreenType;
  /** Take the place of the kind's own texts. */
  title?: string;
  text?: string;
}

/** Stands in place of a list that has nothing to show, without a picture. */
export const TextNullScreen = ({ type, title, text }: Props) => (
  <NullScreenContent title={title || texts[type].title} text={text || texts[type].description} />
);
