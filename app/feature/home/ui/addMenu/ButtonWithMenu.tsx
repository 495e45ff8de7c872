import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { showForAttachment, showForClientList } from '@/navigation/overlays';
import { useClientID } from '@/navigation/useClientID';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { FloatingAddButton } from '@/ui/components/menu/FloatingAddButton';
import { MenuOverlay } from '@/ui/components/menu/MenuOverlay';
import { Layer } from '@/ui/components/overlay/Layer';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { menuClose, menuOpen } from '@/feature/calendar/actions';
import { openingDay } from '@/feature/calendar/model';
import { AttachmentMenu } from './AttachmentMenu';
import { CalendarMenu } from './CalendarMenu';
import { ClientListMenu } from './ClientListMenu';
import { TabBarSpacer } from './TabBarSpacer';

interface Props {
  /** Leaves room for the trainer's floating head. */
  isRaised?: boolean;
}

/** The round button that adds things, above the main screens. */
export default function ButtonWithMenu({ isRaised = false }: Props) {
  const dispatch = useDispatch();
  const isOpen = useAppSelector((state) => state.menu.isButtonActivated);
  const inProgress = useIsBusy(openingDay(useClientID()));
  const isForAttachment = useAppSelector(showForAttachment);
  const isForClientList = useAppSelector(showForClientList);
  const [openList, setOpenList] = useState<'workout' | 'cardio' | null>(null);
  const close = () => {
    setOpenList(null);
    dispatch(menuClose());
  };
  const toggle = () => {
    if (isOpen) return close();
    setOpenList(null);
    dispatch(menuOpen());
  };
  useBackButton(() => (openList ? setOpenList(null) : close()), isOpen);
  return (
    <Layer isOpen={isOpen} aria-label="Add" style={styles.page}>
      <MenuOverlay isButtonActivated={isOpen} closeMenu={close} />
      <View style={styles.column}>
        {isForAttachment ? (
          <AttachmentMenu isOpen={isOpen} onClose={close} />
        ) : isForClientList ? (
          <ClientListMenu isOpen={isOpen} onClose={close} />
        ) : (
          <CalendarMenu isOpen={isOpen} isRaised={isRaised} openList={openList} onList={setOpenList} onClose={close} />
        )}
        <FloatingAddButton isButtonActivated={isOpen} offsetAddButton={isRaised} toggleMenu={toggle} />
      </View>
      {/* Also above the button: what is added a second time meanwhile would stand there twice. */}
      <LoadingOverlay inProgress={inProgress} indicatorSize="small" />
      <TabBarSpacer />
      {openList && <DoubleTapGuard />}
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  column: { flex: 1, pointerEvents: 'box-none' },
});
