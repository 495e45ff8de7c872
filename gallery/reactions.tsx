import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { downloadProgress } from '@/feature/files/downloadActions';
import { MentionUserList } from '@/feature/messenger/ui/reactions/MentionUserList';
import { MessageOverlay } from '@/feature/messenger/ui/reactions/MessageOverlay';
import { RollingCounter } from '@/feature/messenger/ui/reactions/RollingCounter';
import { Label } from '@/ui/components/Label';
import { TextButton } from '@/ui/components/TextButton';
import { colors } from '@/ui/theme/colors';

const people = ['Ann Lee', 'Tom Ford', 'Nora Whitfield'].map((name, id) => {
  const [firstName = '', lastName = ''] = name.split(' ');
  return { id, firstName, lastName };
});
const reactions = ['taunts', 'cheer', 'taunts', 'new kind'].map((reaction, id) => ({
  id,
  reaction,
  messageID: 1,
  user: people[id % 3] ?? { firstName: '' },
}));

/** What lies over a thread. */
export default function Reactions() {
  const dispatch = useDispatch();
  const [count, setCount] = useState(8);
  const [told, tell] = useState('');
  return (
    <>
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <RollingCounter value={count} lineHeight={40} textStyle={{ fontSize: 32 }} />
        <TextButton text="More" textColor={colors.lightBlue} onPress={() => setCount(count + 1)} />
        <TextButton text="Less" textColor={colors.lightBlue} onPress={() => setCount(count - 1)} />
        <TextButton
          text="Download"
          textColor={colors.lightBlue}
          onPress={() => dispatch(downloadProgress(5, { progress: 0.4, received: 512_000, total: 1_280_000 }))}
        />
        <Label>{told}</Label>
      </View>
      <View style={{ height: 300 }}>
        <MessageOverlay type="reactionView" item={{ reactions }} modalClose={() => tell('closed')} />
      </View>
      <View style={{ height: 200 }}>
        <MessageOverlay type="fileDownload" attachmentId={5} modalClose={() => tell('closed')} />
      </View>
      <View style={{ height: 240, backgroundColor: colors.dashboardBg }}>
        <MentionUserList
          userList={people}
          onUserClick={({ firstName }) => tell(firstName)}
          onCancel={() => tell('cancelled')}
        />
      </View>
    </>
  );
}
