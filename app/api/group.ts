import { qlAPIKey } from '@/core/config';
import type { BusinessGroup } from '@/feature/login/model';
import type { GroupSettings } from '@/base/settings/model';
import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** Businesses. */
export function createGroupService(request: RequestService) {
  const { answer$, data$, data } = answersOf(request);
  return {
    getList: (email: string) => data<{ groups: BusinessGroup[] }>('group/getList', { email, qlAPIKey }),
    getList$: (email: string, appCode: string | null = null) =>
      data$<{ groups: BusinessGroup[] }>('group/getList', { email, appCode, qlAPIKey }),
    getSettings: (groupID: number | undefined) => data<GroupSettings>('group/getSettings', { groupID }),
    /** A refusal can come as an answer with a code in place of the settings. */
    getSettings$: (groupId: number | undefined) =>
      answer$<GroupSettings & { code?: number }>('/group/getSettings', { groupId }),
  };
}
