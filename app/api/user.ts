import { qlAPIKey } from '@/core/config';
import type { LoginResult, UserLocation, UserPermission } from '@/base/account/model';
import type { ClientRecord } from '@/feature/clients/model';
import type { ClientSummary } from '@/feature/summary/model';
import type { TrainerListEntry } from '@/feature/trainers/model';
import type { GroupLevel, ProfileChanges, ProfileUnits, UserProfile } from '@/feature/profile/model';
import type { UserGroupRecord } from '@/feature/userGroups/model';
import type { UserSettings } from '@/base/settings/model';
import { answersOf } from './answers';
import { flag, listOf, number, optional, or, orNull, record, text, type Form } from './forms';
import { tokenForm } from './oAuth2';
import type { RequestService } from './requestService';
import { group } from './userGroup';

const profile = record<UserProfile>({
  id: number,
  firstName: optional<string>(text),
  lastName: optional<string>(text),
  settings: optional(record<NonNullable<UserProfile['settings']>>({ units: optional(record<ProfileUnits>({})) })),
  certificates: optional(listOf<string>(text)),
  services: optional(listOf(number)),
});
const profiles = record<{ usrProfile: UserProfile[] }>({ usrProfile: listOf(profile) });
const switches = optional(record<Record<string, boolean>>({}));
const settings = record<{ stats: UserSettings }>({
  stats: record<UserSettings>({ notification: switches, email: switches, feature: switches }),
});
const client = record<ClientRecord>({ id: number, firstName: or<string>(text, ''), lastName: or<string>(text, '') });
const clients = record<{ users: ClientRecord[]; total: number; code?: number }>({
  users: listOf(client),
  total: or(number, 0),
});
const trainers = record<{ users: TrainerListEntry[]; total: number }>({
  users: listOf(record<TrainerListEntry>({ id: number })),
  total: or(number, 0),
});
const places = record<{ locations: UserLocation[] }>({
  locations: listOf(record<UserLocation>({ id: number, name: or<string>(text, '') })),
});
const consultation = record<{ consultation: string | null }>({ consultation: or(orNull<string>(text), null) });
const link = record<{ url: string }>({ url: text });
const permission = record<UserPermission>({ manageUser: or(flag, false), messageUser: or(flag, false) });
const level = record<{ notification: GroupLevel }>({ notification: text });
const facebook = record<{ token: string }>({ token: or<string>(text, '') });
const summary = record<ClientSummary>({});
const tiles = record<{ tiles?: { type: string }[] | null }>({
  tiles: orNull(listOf(record<{ type: string }>({ type: text }))),
});

const account = record<LoginResult>({
  code: number,
  userid: number,
  token: tokenForm,
  accounttype: number,
  groupID: number,
  groupname: or<string>(text, ''),
  groupurl: or<string>(text, ''),
});
const outcome = record<{ code: number }>({ code: number });
/** With code 1, and 7 where new terms wait. Any other comes without an account. */
const signIn: Form<LoginResult> = (value) =>
  [1, 7].includes(outcome(value).code) ? account(value) : (value as LoginResult);

/** Accounts, and what other paths know about the signed-in user. */
export function createUserService(request: RequestService) {
  const { answer$, data$, data } = answersOf(request);
  return {
    login: (form: object) => data('user/login', form, signIn, 'all'),
    tOSCheck$: () => answer$('user/tOSCheck', {}, record<{ hasNewTOS: boolean }>({ hasNewTOS: flag })),
    add$: (user: object) => data$('user/add', { user }),
    logout$: ({ userID, refreshTokens, pushToken }: { userID: number; refreshTokens: string[]; pushToken: string }) =>
      request.fetch$({ url: 'user/logout', body: { userID, refreshTokens, pushToken }, isAnonymous: true }),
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
    }) => data$('user/find', { searchTerm, view, sort, start, count }, clients),
    getClientsList$: ({
      userID,
      locationID,
      view,
      filter,
      sort = 'name',
      start,
      count,
    }: {
      userID?: number | string;
      locationID?: number | string | null;
      view?: string;
      filter?: unknown;
      sort?: string;
      start?: number;
      count?: number;
    }) => data$('user/getClientList', { userID, locationID, view, filter, sort, start, count }, clients),
    /** Code 1: the mail was sent. */
    retreivePassword: (email: string, groupID: number | null) =>
      data('user/retrievePassword', { email, groupID, qlAPIKey }, record<{ code?: number }>({}), 'all'),
    getUserSettings: (userid: number) => data('user/getSettings', { userid }, settings),
    getUserSettings$: (userid: number) => answer$('user/getSettings', { userid }, settings),
    setUserSettings: (userid: number, stats: UserSettings) => data('user/setSettings', { userid, stats }),
    setUserSettings$: (userid: number, stats: UserSettings) => answer$('user/setSettings', { userid, stats }),
    setEmailNotificationSettings: (userid: number) => data('user/setup', { userid, turnOffEmails: true }),
    getProfile: (id: number, unitBodystats?: string) =>
      data('user/getProfile', { usersid: [id], unitBodystats }, profiles),
    getProfile$: (id: number, unitBodystats?: string) =>
      answer$('user/getProfile', { usersid: [id], unitBodystats }, profiles),
    getProfiles$: (ids: number[], unitBodystats = 'cm') =>
      data$('user/getProfile', { usersid: ids, unitBodystats }, profiles),
    /** A height among the changes is in the given unit. */
    setProfile$: (user: ProfileChanges, unitBodystats?: string) => data$('user/setProfile', { user, unitBodystats }),
    getConsultation$: (userID: number) => data$('user/getConsultation', { userID }, consultation),
    setConsultation$: (userID: number, text: string) => data$('user/setConsultation', { userID, consultation: text }),
    getReferralCredit$: ({ groupId }: { groupId: number }) =>
      data$('group/getReferralCredit', { id: groupId }, record<{ credit: number }>({ credit: number })),
    /** Of an outside app, such as "fitbit". */
    requestDisconnect$: (appType: string) => answer$(`${appType}/disconnect`),
    /** Unlike the list of the groups' own service, this call wants its paging in a record. */
    getUserGroupList$: (req: { view?: string; start?: number; count?: number }) =>
      data$('/userGroup/getList', { req }, record<{ userGroups: UserGroupRecord[] }>({ userGroups: listOf(group) })),
    /** Reading and writing a level name the thread differently. */
    getGroupNotificationSettings$: (threadId: number) => answer$('/message/getThreadSettings', { threadId }, level),
    setGroupNotificationSettings$: ({ threadId, notification }: { threadId: number; notification?: GroupLevel }) =>
      answer$('/message/setThreadSettings', { threadID: threadId, notification }),
    timelineAddEvent$: () => data$('timeline/addEvent', { type: 'facebookConnect', data: {} }),
    setFbToken$: (userid: number, token: string | null) => answer$('/facebook/setConnect', { userid, token }),
    getFbToken$: (userid: number) => data$('/facebook/getConnect', { userid }, facebook),
    getClientSummary: (userid: number, unitWeight?: string) =>
      data('/user/getClientSummary', { userid, unitWeight }, summary),
    getClientSummary$: (userid: number, unitWeight: string | null = null) =>
      answer$('/user/getClientSummary', { userid, unitWeight }, summary),
    updateTos$: () => data$('/user/tOSConfirm'),
    getLocations$: (userid: number) => data$('/location/getUserLocation', { userid }, places),
    getTrainers: ({ start, count }: { start?: number; count?: number }) =>
      data('/user/getTrainerList', { start, count }, trainers),
    getTrainers$: (locationID?: number | null, sort?: string, start?: number, count?: number) =>
      data$('/user/getTrainerList', { locationID, sort, start, count }, trainers),
    sendWelcomeEmail$: (userid: number) => data$('/user/sendWelcomeEmail', { userid }),
    sendConsultationForm$: (userid: number) => data$('/user/sendConsultationForm', { userid }),
    sendResetPasswordEmail$: (userid: number) => data$('/user/sendResetPasswordEmail', { userid }),
    delete$: (userid: number) => data$('user/delete', { userid }),
    getSetupLink: (userid: number) => data('user/getSetupLink', { userid }, link),
    setStatus$: (userid: number, status: { accountStatus?: string; enableMessage?: boolean; enableSignin?: boolean }) =>
      data$('user/setStatus', { userid, ...status }),
    setUserTag$: (userid: number, userTags: string[]) => data$('user/setTag', { userid, userTags }),
    checkUserPermission$: (userID: number) => data$('user/checkUserPermission', { userID }, permission),
    switchTrainer$: (userID: number, locationID: number | null, trainerID: number | null) =>
      data$('user/switchTrainer', { userID, locationID, trainerID }),
    getDashConfiguration$: (userID: number) => answer$('user/getDashConfiguration', { userID }, tiles),
    setDashConfiguration$: (userID: number, tiles: { type: string }[]) =>
      answer$('user/setDashConfiguration', { userID, tiles }),
  };
}

/** The search of the client and recipient pickers. */
export function createClientPickerService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    get$: (searchTerm?: string, view = 'activeClient', sort = 'name', start = 0, count = 20) =>
      data$('user/find', { searchTerm, view, sort, start, count }, clients),
  };
}
