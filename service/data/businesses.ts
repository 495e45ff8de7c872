/** What "group/getSettings" answers. */
function settings(groupName: string, more: { addons?: object; permission?: object; themes?: object } = {}) {
  return {
    groupName,
    hasLogo: false,
    logoUrl: null as string | null,
    addons: {
      whiteLabel: { status: 'notEnabled', name: groupName, assets: {} as Assets },
      fms: true,
      appointment: true,
      payment: true,
      earnFreeMonths: true,
      habits: { enabled: true },
      healthKit: { enabled: true },
      videoCall: { enabled: true },
      velmo: false,
      ...more.addons,
    },
    permission: {
      allowManageClient: true,
      allowClientDeleteScheduled: true,
      showFreeStyleWorkout: true,
      showSystemHabitsLibrary: true,
      enableTrainerProfile: true,
      enableClientSupport: true,
      ssoMute: false,
      adminEditCustomExercisesEnabled: true,
      managerEditCustomExercisesEnabled: true,
      sharedEditCustomExercisesEnabled: true,
      trainerEditCustomExercisesEnabled: false,
      ...more.permission,
    },
    compliance: { nutritionDeviation: 10 },
    socialMedia: { facebook: groupName.replace(' ', ''), twitter: '', instagram: groupName.replace(' ', '') },
    themes: { splashBackground: '#FFFFFF', ...more.themes } as Record<string, unknown>,
    welcomeVideo: null as { status: string; videoUrls: Record<string, string> } | null,
  };
}
type Assets = { assetsVersion?: number } & Partial<
  Record<'icon' | 'tallLogo' | 'splashScreen' | 'topBarLogo', { id: number }>
>;

/** Files with these ids are the branded business's pictures. */
export const BRANDING = { tallLogo: 31, splashScreen: 32 };

export interface Business {
  id: number;
  name: string;
  url: string;
  settings: ReturnType<typeof settings>;
  referralCredit: number;
}

export const createBusinesses = (): Business[] => [
  {
    id: 1,
    name: 'Harbour Strength',
    url: 'harbourstrength',
    settings: settings('Harbour Strength'),
    referralCredit: 49,
  },
  {
    id: 2,
    name: 'Northpeak Performance',
    url: 'northpeak',
    settings: settings('Northpeak Performance', {
      addons: {
        whiteLabel: {
          status: 'published',
          name: 'Northpeak',
          assets: {
            assetsVersion: 3,
            tallLogo: { id: BRANDING.tallLogo },
            splashScreen: { id: BRANDING.splashScreen },
          },
        },
      },
      themes: { splashBackground: '#14262E', topBarColor: '#7A2E4D', icon: null },
    }),
    referralCredit: 0,
  },
  {
    id: 3,
    name: 'Ironwood Studio',
    url: 'ironwood',
    settings: settings('Ironwood Studio', { addons: { velmo: true, fms: false, appointment: false } }),
    referralCredit: 0,
  },
  {
    id: 4,
    name: 'Larkhill Rehab',
    url: 'larkhill',
    // What a trainer has scheduled stays.
    settings: settings('Larkhill Rehab', { permission: { allowClientDeleteScheduled: false } }),
    referralCredit: 0,
  },
];
