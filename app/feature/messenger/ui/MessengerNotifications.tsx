import { Fragment, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import type { GroupLevel } from '@/feature/profile/model';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { getThreadSettings, setThreadSettings } from '../actions';

const LEVELS: [GroupLevel, string][] = [
  ['all', texts.allPostAndActivity],
  ['mention', texts.onlyMentionsAndReactions],
  ['none', texts.none],
];

/** How much of what happens in a thread the user wants to be told of. */
export default function MessengerNotifications({ params }: ScreenProps<'MessengerNotifications'>) {
  const { threadID } = params.threadInfo;
  const dispatch = useDispatch();
  const chosen = useAppSelector(({ messenger }) => messenger.notification);
  const { save, isSaving } = useSave(() => dispatch(navigateBack()));
  useEffect(() => void dispatch(getThreadSettings(threadID)), [dispatch, threadID]);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({ disabled: isSaving, headerTitle: texts.notifications, headerLeft: <BackButton /> })}
      />
      {LEVELS.map(([level, text]) => (
        <Fragment key={level}>
          <SelectableItem
            size="settings"
            text={text}
            selected={level === chosen}
            onPress={() => save(setThreadSettings(threadID, level))}
          />
          <ListDivider offset={16} />
        </Fragment>
      ))}
      <LoadingOverlay inProgress={isSaving} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
