import { nokiaHealthMateUrls } from '@/api/serverConfig';
import { connectedType } from '@/base/settings/model';
import { navigateTo } from '@/navigation/actions';

/** Shows the page that links or unlinks the scales, until it is done. */
export const openWithingsPage = (uri: string, title?: string) =>
  navigateTo('WebViewAuth', {
    uri,
    urls: nokiaHealthMateUrls,
    connectedType: connectedType.withings,
    ...(title && { title }),
  });
