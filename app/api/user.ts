import { qlAPIKey } from '@/core/config';
import type { LoginResult, UserLocation, UserPermission } from '@/base/account/model';
import type { ClientRecord, ClientSummary, TrainerListEntry } from '@/feature/clients/model';
import type { UserProfile } from '@/feature/profile/model';
import type { UserSettings } from '@/base/settings/model';
import { answersOf, type Result } from './answers';
import type { RequestService } from './requestService';

interface Profiles {
  usrProfile: UserProfile[];
}
interface Settings {
  stats: UserSettings;
}

/** Accounts, and what other paths know about the signed-in user. */
export function createUserService(request: RequestService) {
  const { answer$, data$, data } = answersOf(request);
  return {
    login: (form: object) => data<LoginResult>('user/login', form),
    tOSCheck$: () => answer$<{ hasNewTOS: boolean }>('user/tOSCheck'),
    add$: (user: object) => data$('user/add', { user }),
    logout$: ({ userID, refreshTokens, pushToken }: { userID: number; refreshTokens: string[]; pushToken: string }) =>
      data$('user/logout', { userID, refreshTokens, pushToken }),
    find$: ({
      searchTerm = '',
      view,
      sort = 'name',
      start = 0,
      count = 30,
    }: {
      searchTerm?: string;
      view?: string;
      sort?: string;
      start?: number;
      count?: number;
    }) => data$<{ users: TrainerListEntry[]; total: number }>('user/find', { searchTerm, view, sort, start, count }),
    getClientsList$: ({
      userID,
      locationID,
      view,
      filter,
      sort = 'name',
      start,
      count,
    }: {
      userID?: number;
      locationID?: number | null;
      view?: string;
      filter?: unknown;
      sort?: string;
      start?: number;
      count?: number;
    }) =>
      data$<{ users: ClientRecord[]; total: number }>('user/getClientList', {
        userID,
        locationID,
        view,
        filter,
        sort,
        start,
        count,
      }),
    /** Code 1: the mail was sent. */
    retreivePassword: (email: string, groupID: number | null) =>
      data<Result>('user/retrievePassword', { email, groupID, qlAPIKey }),
    getUserSettings: (userid: number) => data<Settings>('user/getSettings', { userid }),
    getUserSettings$: (userid: number) => answer$<Settings>('user/getSettings', { userid }),
    setUserSettings: (userid: number, stats: UserSettings) => data<Result>('user/setSettings', { userid, stats }),
    setUserSettings$: (userid: number, stats: UserSettings) => answer$<Result>('user/setSettings', { userid, stats }),
    setEmailNotificationSettings: (userid: number) => data('user/setup', { userid, turnOffEmails: true }),
    getProfile: (id: number, unitBodystats?: string) =>
      data<Profiles>('user/getProfile', { usersid: [id], unitBodystats }),
    getProfile$: (id: number, unitBodystats?: string) =>
      answer$<Profiles>('user/getProfile', { usersid: [id], unitBodystats }),
    getProfiles: (ids: number[], unitBodystats = 'cm') =>
      data<Profiles>('user/getProfile', { usersid: ids, unitBodystats }),
    setProfile: (user: UserProfile, unitBodystats?: string) => data<Result>('user/setProfile', { user, unitBodystats }),
    getConsultation$: (userID: number) => answer$<{ consultation: string | null }>('user/getConsultation', { userID }),
    setConsultation$: (userID: number, consultation: string) =>
      answer$('user/setConsultation', { userID, consultation }),
    getReferralCredit: ({ groupId }: { groupId: number }) =>
      data<{ credit: unknown }>('group/getReferralCredit', { id: groupId }),
    /** Of an outside app, such as "fitbit". */
    requestDisconnect$: (appType: string) => answer$(`${appType}/disconnect`),
    /** Unlike the list of the groups' own service, this call wants its paging in a record. */
    getUserGroupList: (req: { view?: string; start?: number; count?: number }) =>
      data<{ userGroups: unknown[] }>('/userGroup/getList', { req }),
    /** Reading and writing a level name the thread differently. */
    getGroupNotificationSettings$: (threadId: number) =>
      answer$<{ notification: string }>('/message/getThreadSettings', { threadId }),
    setGroupNotificationSettings$: ({ threadId, notification }: { threadId: number; notification: string }) =>
      answer$('/message/setThreadSettings', { threadID: threadId, notification }),
    timelineAddEvent: () => data('timeline/addEvent', { type: 'facebookConnect', data: {} }),
    setFbToken$: (userid: number, token: string) => answer$('/facebook/setConnect', { userid, token }),
    getFbToken: (userid: number) => data<{ token: string }>('/facebook/getConnect', { userid }),
    getClientSummary: (userid: number, unitWeight?: string) =>
      data<ClientSummary>('/user/getClientSummary', { userid, unitWeight }),
    getClientSummary$: (userid: number, unitWeight: string | null = null) =>
      answer$<ClientSummary>('/user/getClientSummary', { userid, unitWeight }),
    updateTos$: () => data$('/user/tOSConfirm'),
    getLocations$: (userid: number) => data$<{ locations: UserLocation[] }>('/location/getUserLocation', { userid }),
    getTrainers: ({ start, count }: { start?: number; count?: number }) =>
      data<{ users: TrainerListEntry[]; total: number }>('/user/getTrainerList', { start, count }),
    getTrainers$: (locationID?: number | null, sort?: string, start?: number, count?: number) =>
      data$<{ users: TrainerListEntry[]; total: number; code?: number }>('/user/getTrainerList', {
        locationID,
        sort,
        start,
        count,
      }),
    sendWelcomeEmail$: (userid: number) => answer$('/user/sendWelcomeEmail', { userid }),
    sendConsultationForm$: (userid: number) => answer$('/user/sendConsultationForm', { userid }),
    sendResetPasswordEmail$: (userid: number) => answer$('/user/sendResetPasswordEmail', { userid }),
    delete$: (userid: number) => answer$('user/delete', { userid }),
    getSetupLink: (userid: number) => data<{ url: string }>('user/getSetupLink', { userid }),
    setStatus$: (userid: number, status: { accountStatus?: string; enableMessage?: boolean; enableSignin?: boolean }) =>
      answer$('user/setStatus', { userid, ...status }),
    setUserTag$: (userid: number, userTags: string[]) => answer$('user/setTag', { userid, userTags }),
    checkUserPermission$: (userID: number) => answer$<UserPermission>('user/checkUserPermission', { userID }),
    switchTrainer$: (userID: number, locationID: number | null, trainerID: number | null) =>
      answer$('user/switchTrainer', { userID, locationID, trainerID }),
    getDashConfiguration$: (userID: number) =>
      answer$<{ tiles?: { type: string }[] | null }>('user/getDashConfiguration', { userID }),
    setDashConfiguration$: (userID: number, tiles: { type: string }[]) =>
      answer$('user/setDashConfiguration', { userID, tiles }),
  };
}

/** The search of the client and recipient pickers. */
export function createClientPickerService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    get$: (searchTerm?: string, view = 'activeClient', sort = 'name', start = 0, count = 20) =>
      data$<{ code?: number; users: ClientRecord[]; total: number }>('user/find', {
        searchTerm,
        view,
        sort,
        start,
        count,
      }),
  };
}
