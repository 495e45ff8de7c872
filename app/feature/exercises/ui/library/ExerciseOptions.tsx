import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DetailItem, DetailLabel, DetailRow, DetailValue } from '@/ui/components/detail/details';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { manageExercise as texts } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import type { EditedExercise } from '../../editorModel';
import { buildRecordTypesLabel, type buildTagsArray } from '../../tags';
import { libraryImages } from './libraryImages';

type Tags = ReturnType<typeof buildTagsArray>;

interface Props {
  editable: boolean;
  exercise: Pick<EditedExercise, 'name' | 'recordType' | 'description'>;
  /** As they are shown. */
  tags: Tags;
  onPressName: () => void;
  onPressRecordType: () => void;
  onPressInstructions: () => void;
  onPressTags: () => void;
}

/** A short value, which is touched itself. */
const ValueRow = ({
  label,
  value,
  editable,
  onPress,
}: {
  label: string;
  value: string;
  editable: boolean;
  onPress: () => void;
}) => (
  <>
    <DetailItem>
      <DetailLabel>{label}</DetailLabel>
      {value !== '' && (
        <View style={styles.value}>
          <DetailValue type={editable ? 'hyperLink' : 'disable'} editable={editable} onPress={onPress}>
            {value}
          </DetailValue>
        </View>
      )}
    </DetailItem>
    <ListDivider />
  </>
);

interface LongProps {
  label: string;
  editable: boolean;
  onEdit: () => void;
  children?: ReactNode;
}

const LongRow = ({ label, editable, onEdit, children }: LongProps) => (
  <>
    <DetailItem size="unbounded">
      <DetailRow>
        <DetailLabel>{label}</DetailLabel>
        {editable && (
          <TextLinkButton text={texts.edit} accessibilityLabel={`${texts.edit} ${label}`} onPress={onEdit} />
        )}
      </DetailRow>
      {children}
    </DetailItem>
    <ListDivider />
  </>
);

const TagChips = ({ tags }: { tags: Tags }) => (
  <View style={styles.chips}>
    {tags.map(({ type, name, label }) => (
      <View key={`${type} ${name}`} style={styles.chip}>
        <Image source={libraryImages.tag} style={styles.tag} />
        <Label style={styles.chipText}>{label || name}</Label>
      </View>
    ))}
  </View>
);

/** What an exercise is called, how it is recorded and done, and what it belongs to. */
export const ExerciseOptions = ({ editable, exercise: { name, recordType, description }, tags, ...on }: Props) => (
  <ScrollView>
    <ValueRow label={texts.options.name.label} value={name} editable={editable} onPress={on.onPressName} />
    <ValueRow
      label={texts.options.type.label}
      value={buildRecordTypesLabel(recordType)}
      editable={editable}
      onPress={on.onPressRecordType}
    />
    <LongRow label={texts.options.instructions.label} editable={editable} onEdit={on.onPressInstructions}>
      {description !== '' && <Label style={[styles.instructions, !editable && styles.disabled]}>{description}</Label>}
    </LongRow>
    <LongRow label={texts.options.tags.label} editable={editable} onEdit={on.onPressTags}>
      {tags.length > 0 && <TagChips tags={tags} />}
    </LongRow>
  </ScrollView>
);

const styles = StyleSheet.create({
  value: { flexDirection: 'row' },
  instructions: { marginTop: 4, fontSize: 16, lineHeight: 22, color: colors.dark },
  disabled: { color: colors.grayAluminium },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 12 },
  chip: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    marginRight: 8,
    marginBottom: 8,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.gray2,
  },
  tag: { width: 16, height: 16 },
  chipText: { fontSize: 16, color: colors.dark },
});
