import { qlAPIKey } from '@/core/config';
import type { BusinessGroup } from '@/feature/login/model';
import type { GroupSettings } from '@/base/settings/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

const page = or<string>(text, '');
const pages = record<NonNullable<GroupSettings['socialMedia']>>({ facebook: page, twitter: page, instagram: page });
/** These are merged into the stored ones: a page that is gone has to be told as none. */
const settings = record<GroupSettings>({ socialMedia: or(pages, { facebook: '', twitter: '', instagram: '' }) });
const groups = record<{ groups: BusinessGroup[] }>({
  groups: listOf(record<BusinessGroup>({ id: number, name: text, url: or<string>(text, '') })),
});

/** Businesses. */
export function createGroupService(request: RequestService) {
  const { answer$, data$, data } = answersOf(request);
  return {
    getList: (email: string) => data('group/getList', { email, qlAPIKey }, groups),
    getList$: (email: string, appCode: string | null = null) =>
      data$('group/getList', { email, appCode, qlAPIKey }, groups),
    getSettings: (groupID: number | undefined) => data('group/getSettings', { groupID }, settings),
    getSettings$: (groupId: number | undefined) => answer$('/group/getSettings', { groupId }, settings),
  };
}
