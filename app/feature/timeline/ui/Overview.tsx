import { withUploadBanner } from '@/feature/files/ui/UploadBanner';
import { TabPlaceholder } from '@/feature/home/ui/TabPlaceholder';

/** What a trainer sees first. */
export default withUploadBanner(() => <TabPlaceholder type="timelineMyClients" title="Overview" />);
