import type { ReactElement } from 'react';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import { navbar } from '@/ui/texts/dialogs';

interface Props {
  title?: string | ReactElement;
  /** It has an arrow and "Add", what is edited a cross and "Save". */
  isNew?: boolean;
  /** It cannot be saved yet. */
  disabled?: boolean;
  /** Nobody leaves meanwhile: the service may still refuse. */
  isSaving?: boolean;
  onSave?: () => void;
  onBack?: () => void;
  headerRightText?: string;
  hideHeaderRight?: boolean;
}

/** The bar of the editors of goals and habits. */
export function GoalEditorHeader({
  title = '',
  isNew = false,
  disabled = false,
  isSaving = false,
  onSave = () => undefined,
  onBack = () => undefined,
  headerRightText = isNew ? navbar.add : navbar.save,
  hideHeaderRight = false,
}: Props) {
  return (
    <Header
      {...buildHeaderProps({
        headerTitle: title,
        headerLeft: <BackButton close={!isNew} disabled={isSaving} onPress={onBack} />,
        headerRight: hideHeaderRight ? null : (
          <PrimaryText text={headerRightText} disabled={disabled || isSaving} onPress={onSave} />
        ),
      })}
    />
  );
}
