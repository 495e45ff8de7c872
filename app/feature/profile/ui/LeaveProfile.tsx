import { OPEN_MODE, type OpenMode } from '../model';
import { BackButton } from '@/navigation/bar/items';

export interface ProfileTabProps {
  /** The client. */
  id: number;
  mode: OpenMode;
}

/** Inside the client's account the profile came from the side, elsewhere from below. */
export const LeaveProfile = ({ mode, disabled = false }: { mode: OpenMode; disabled?: boolean }) => (
  <BackButton close={mode !== OPEN_MODE.SWITCH_INTO} disabled={disabled} />
);
