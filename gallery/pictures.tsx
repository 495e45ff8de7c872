import { useState } from 'react';
import { ImagePreview } from '@/ui/components/imagePreview/ImagePreview';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { CachedImage } from '@/ui/media/CachedImage';
import { placeholderImages } from '@/ui/media/placeholderImages';

const addressOf = (name: string) => `${location.origin}/service/media/${name}.jpg`;
const names = ['progress-front-1', 'progress-side-1', 'portrait-05', 'missing'];

export default function Pictures() {
  const [isOpen, setOpen] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const [hasList, setList] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <TextLinkButton text="Picture" onPress={() => setOpen(true)} />
      <PageModal label="Sample" visible={isOpen} onRequestClose={close}>
        <ImagePreview
          imagePath={addressOf('progress-front-1')}
          inProgress={isSaving}
          onClose={close}
          onSave={() => setSaving(true)}
        />
      </PageModal>
      <TextLinkButton text="List" onPress={() => setList(!hasList)} />
      {hasList &&
        names.map((name) => (
          <CachedImage
            key={name}
            source={{ uri: addressOf(name) }}
            defaultSource={placeholderImages.nullImage}
            style={{ width: 120, height: 120, backgroundColor: 'silver' }}
          />
        ))}
    </>
  );
}
