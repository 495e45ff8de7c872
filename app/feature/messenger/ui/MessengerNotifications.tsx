import { Fragment, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { GroupLevel } from '@/feature/profile/model';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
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
  useEffect(() => void dispatch(getThreadSettings(threadID)), [dispatch, threadID]);
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: texts.notifications, headerLeft: <BackButton /> })} />
      {LEVELS.map(([level, text]) => (
        <Fragment key={level}>
          <SelectableItem
            size="settings"
            text={text}
            selected={level === chosen}
            onPress={() => dispatch(setThreadSettings(threadID, level))}
          />
          <ListDivider offset={16} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
