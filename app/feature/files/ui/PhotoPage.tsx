import { StyleSheet } from 'react-native';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { CameraCapture } from '@/ui/components/cameraControls/CameraCapture';
import { PhotoPreview } from '@/ui/components/cameraControls/PhotoPreview';
import { LoadingOverlay, Type } from '@/ui/components/loading/LoadingOverlay';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';

interface Props {
  label: string;
  /** The address of what was chosen or taken, if it was. The screen keeps it. */
  photo: string | undefined;
  onChange: (photo: string | undefined) => void;
  cameraType?: 'front' | 'back';
  /** The photo is being made ready. */
  isBusy: boolean;
  onCancel: () => void;
  onPick: (photo: string) => void;
}

/** A screen that takes a photo and shows it. With one it comes back when the phone has ended the app. */
export const PhotoPage = ({ label, photo, onChange, cameraType, isBusy, onCancel, onPick }: Props) => (
  <Portal>
    <Layer aria-label={label} style={StyleSheet.absoluteFill}>
      {photo ? (
        <ChosenPhoto
          uri={photo}
          onCancel={onCancel}
          onRetake={() => onChange(undefined)}
          onPick={() => onPick(photo)}
        />
      ) : (
        <CameraCapture
          mediaType="photo"
          cameraType={cameraType}
          onCancel={onCancel}
          onFinish={({ uri }) => onChange(uri)}
        />
      )}
      <LoadingOverlay inProgress={isBusy} type={Type.Media} />
    </Layer>
  </Portal>
);

function ChosenPhoto(props: Parameters<typeof PhotoPreview>[0]) {
  useWorkflowRoute();
  return <PhotoPreview {...props} />;
}
