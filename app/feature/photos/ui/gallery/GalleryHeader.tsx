import { StyleSheet } from 'react-native';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { HeaderDropDownTitle } from '@/navigation/bar/HeaderDropDownTitle';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import { APPBAR_HEIGHT } from '@/navigation/bar/measures';
import { CommentButton } from '@/feature/comments/CommentButton';
import { photos as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { ThemeContext, useTheme } from '@/ui/theme/theme';
import { POSES, type Pose } from '../../model';
import { DATE_BAND } from './PhotoSlider';

const SECTIONS = [{ data: POSES.map((pose) => ({ text: texts.dialog[pose], pose })) }];

interface Props {
  pose: Pose;
  onPosePick: (pose: Pose) => void;
  onClose: () => void;
  onMenu: () => void;
  openComment: () => void;
  /** There is a photo to comment on, to save and to delete. */
  showMenu: boolean;
  numberOfComments: number;
  isOverPhotos: boolean;
}

/** White on black. Its title chooses the pose. */
export function GalleryHeader({ pose, onPosePick, onClose, onMenu, openComment, isOverPhotos, ...item }: Props) {
  const theme = useTheme();
  const text = { ...theme.appBar.button.text, color: colors.white, disabledColor: colors.whiteDisabled };
  const appBar = {
    ...theme.appBar,
    backgroundColor: colors.black,
    title: { color: colors.white },
    button: { ...theme.appBar.button, text },
  };
  return (
    <ThemeContext value={{ ...theme, type: 'light-content', appBar }}>
      <Header
        {...buildHeaderProps({
          headerLeft: <CloseButton onPress={onClose} />,
          headerRight: item.showMenu && (
            <>
              <CommentButton count={item.numberOfComments} onPress={openComment} />
              <NavbarItem icon={navbarImages.more} label="More" onPress={onMenu} />
            </>
          ),
          headerTitle: (
            <HeaderDropDownTitle
              alignCenter
              title={texts.dialog[pose]}
              data={SECTIONS}
              onPress={(row) => onPosePick(row.pose)}
            />
          ),
        })}
        headerTransparent
        headerTitleReplaceable={false}
        {...(isOverPhotos && { headerStyle: styles.over, headerForceInset: { top: 'never' } })}
      />
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  /** In the middle of the bands that name the days. */
  over: { position: 'absolute', top: (DATE_BAND - APPBAR_HEIGHT) / 2, left: 0, right: 0, zIndex: 1 },
});
