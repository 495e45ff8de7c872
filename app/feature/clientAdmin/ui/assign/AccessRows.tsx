import { Keyboard } from 'react-native';
import { EditableSelectRow } from '@/ui/components/detail/EditableSelectRow';
import { ListDivider } from '@/ui/components/list/ListParts';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { moreMenu } from '@/ui/texts/moreMenu';
import { profile } from '@/ui/texts/profile';

const { signInStatus, messageStatus, moreMenu: menu } = profile;

export interface Access {
  /** The client may sign in to the app. */
  enableSignin: boolean;
  /** The client may write, too. */
  enableMessage: boolean;
}

interface Props {
  access: Access;
  onChange: (access: Access) => void;
  titles: { signin: string; signinSheet: string; message: string };
}

/** What a client may do in the app. Messages matter only to who can sign in, but are remembered for later. */
export function AccessRows({ access, onChange, titles }: Props) {
  const showSheet = useActionSheet();
  const ask = (name: keyof Access, title: string, yes: string, no: string) => () => {
    Keyboard.dismiss();
    buildActionSheet(
      [
        { option: yes, action: () => onChange({ ...access, [name]: true }) },
        { option: no, action: () => onChange({ ...access, [name]: false }) },
        { option: moreMenu.cancel },
      ],
      showSheet,
      title,
    )();
  };
  const { enableSignin, enableMessage } = access;
  return (
    <>
      <EditableSelectRow
        editable
        title={titles.signin}
        item={enableSignin ? signInStatus.enable : signInStatus.disable}
        onPress={ask('enableSignin', titles.signinSheet, menu.enableSignInAccess, menu.disableSignInAccess)}
      />
      <ListDivider offset={16} />
      {enableSignin && (
        <>
          <EditableSelectRow
            editable
            title={titles.message}
            item={enableMessage ? messageStatus.twoWay : messageStatus.oneWay}
            onPress={ask('enableMessage', menu.messengerTitle, menu.twoWayMessaging, menu.oneWayMessaging)}
          />
          <ListDivider offset={16} />
        </>
      )}
    </>
  );
}
