import { useState } from 'react';
import { ImagePreview } from '../app/ui/components/imagePreview/ImagePreview';
import { PageModal } from '../app/ui/components/overlay/PageModal';
import { TextLinkButton } from '../app/ui/components/TextLinkButton';

export default function Pictures() {
  const [isOpen, setOpen] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <TextLinkButton text="Picture" onPress={() => setOpen(true)} />
      <PageModal visible={isOpen} onRequestClose={close}>
        <ImagePreview
          imagePath={`${location.origin}/service/media/progress-front-1.jpg`}
          inProgress={isSaving}
          onClose={close}
          onSave={() => setSaving(true)}
        />
      </PageModal>
    </>
  );
}
