import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isDeepEqual } from '@/core/isDeepEqual';
import { DraggableSectionList } from '@/ui/components/draggableSectionList/DraggableSectionList';
import { BottomModal } from '@/ui/components/sheet/BottomModal';
import { datePicker } from '@/ui/texts/dialogs';
import { moveTile, type TileSection } from '../../model';

interface Props {
  sections: readonly TileSection[];
  onSave: (edited: readonly TileSection[]) => void;
  onCancel: () => void;
}

/** Tiles are dragged to their place, or out of sight. */
export default function TilesEditor({ sections, onSave, onCancel }: Props) {
  const { height } = useWindowDimensions();
  const [edited, setEdited] = useState(sections);
  const { save, cancel } = datePicker;
  return (
    <BottomModal
      visible
      label="Tiles"
      onSave={() => (isDeepEqual(edited, sections) ? onCancel() : onSave(edited))}
      onCancel={onCancel}
      saveButtonText={save}
      cancelButtonText={cancel}
    >
      <View style={[styles.list, { height: height * 0.8 }]}>
        <DraggableSectionList
          data={sections}
          onMovedItem={({ nativeEvent }) => setEdited((old) => moveTile(old, nativeEvent))}
        />
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({ list: { overflow: 'hidden' } });
