import { useRef, useState } from 'react';
import { ChipsInput, type ChipsInputHandle } from '@/feature/clientPicker/ui/ChipsInput';
import { NoteEditor } from '@/feature/notes/ui/NoteEditor';
import { PrimaryButton } from '@/ui/components/Button';
import { DetailPairRow } from '@/ui/components/detail/details';
import { EditableInputRow } from '@/ui/components/detail/EditableInputRow';
import { Label } from '@/ui/components/Label';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { PaginationControl } from '@/ui/components/pagination/PaginationControl';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';

const people = ['Ann Berg', 'Tom Gray', 'Maximiliana von Hohenstein-Waldburg', 'Li Wei'].map((text, id) => ({
  id,
  text,
}));

function People() {
  const field = useRef<ChipsInputHandle>(null);
  const [data, setData] = useState(people);
  return (
    <>
      <ChipsInput
        ref={field}
        data={data}
        autofocus={false}
        onChange={() => {}}
        onRemove={(id) => setData(data.filter((chip) => chip.id !== id))}
      />
      <PrimaryButton text="Done choosing" onPress={() => field.current?.combineChips()} />
    </>
  );
}

export default function Forms() {
  const [message, setMessage] = useState('Nothing yet');
  const [open, setOpen] = useState('');
  const [isFlagged, setFlagged] = useState(false);
  const close = (text: string) => {
    setMessage(text);
    setOpen('');
  };
  return (
    <>
      <Label>{message}</Label>
      <SearchBar placeholder="Search clients" onChangeText={setMessage} />
      <SearchBar defaultValue="Ann" />
      <People />
      <DetailPairRow title="First name" item="Alexandrina Victoria" secondTitle="Height" secondItem="172 cm" />
      <DetailPairRow title="E-mail" item="a.very.long.address.indeed@example-company.com" type="hyperLink" editable />
      <DetailPairRow
        title="Weight"
        item={70}
        formatText={(weight) => `${weight} kg`}
        secondTitle="Group"
        secondItem="Harbour"
        secondType="disable"
      />
      <EditableInputRow title="City" value="Oslo" unit="Norway" onChangeText={setMessage} />
      <EditableInputRow title="E-mail" value="ann@" valid={false} />
      <EditableInputRow title="Phone" value="555 0100" editable={false} />
      <EditableInputRow multiline title="About yourself" value={'I walk.\nI swim.\nI lift.\nI rest.'} />
      <PaginationControl title="3 - 9 Mar" disableInteractionRight onPressLeft={() => setMessage('Earlier')} />
      <PrimaryButton text="Note" onPress={() => setOpen('Note')} />
      <PrimaryButton text="Pinned note" onPress={() => setOpen('Pinned note')} />
      <PageModal label="Sample" visible={open !== ''} onRequestClose={() => close('Closed')}>
        <NoteEditor
          value="Left knee hurts"
          showFlag={open === 'Pinned note'}
          isFlagged={isFlagged}
          toggleFlag={() => setFlagged(!isFlagged)}
          closeNoteEditor={() => close('Closed')}
          saveNote={close}
        />
      </PageModal>
    </>
  );
}
