import { unitCaliper, type UserUnits } from '@/core/units';
import { isHealthDataType } from '@/feature/healthData/kinds';
import { EVENT_ACTION } from '@/lifecycle/usageModel';

/** As `useIsBusy` knows the graph that is open. */
export const BUSY_GRAPH = 'graph';

/** A family of graphs: the menu leads from each to the others. */
export type GraphPage = 'bodystats' | 'fms';
type GraphTab = keyof typeof MENUS;
export type FmsTab = 'full' | 'modified';

export interface GraphMenuItem {
  title: string;
  /** As the service names the measure. */
  type: string;
  /** Which of the user's units it has, if any. */
  unitType?: keyof UserUnits | 'unitCaliper';
}

const girth = (title: string, type: string): GraphMenuItem => ({ title, type, unitType: 'unitBodystats' });
const skinfold = (title: string, type: string): GraphMenuItem => ({ title, type, unitType: 'unitCaliper' });

/** All graphs, in the order of the menus. */
const MENUS = {
  biometrics: [
    { title: 'Body Weight', type: 'bodyweight', unitType: 'unitWeight' },
    { title: 'Body Fat %', type: 'bodyfatpercent', unitType: 'unitPercent' },
    { title: 'Lean Mass', type: 'leanbodymass', unitType: 'unitWeight' },
    { title: 'Fat Mass', type: 'fatmass' },
    { title: 'BMI', type: 'bmi' },
    { title: 'Resting Heart Rate', type: 'restingHeartRate' },
    { title: 'Blood Pressure', type: 'bloodPressure' },
  ],
  measurements: [
    girth('Neck', 'neck'),
    girth('Chest', 'chest'),
    girth('Shoulder', 'shoulders'),
    girth('L Bicep', 'leftbicep'),
    girth('R Bicep', 'rightbicep'),
    girth('L Forearm', 'leftforearm'),
    girth('R Forearm', 'rightforearm'),
    girth('Waist', 'waist'),
    girth('Hips', 'hips'),
    girth('L Thigh', 'leftthigh'),
    girth('R Thigh', 'rightthigh'),
    girth('L Calf', 'leftcalf'),
    girth('R Calf', 'rightcalf'),
  ],
  calipers: [
    { title: 'Caliper Body Fat %', type: 'caliperbf', unitType: 'unitPercent' },
    skinfold('Caliper Chest', 'caliperchest'),
    skinfold('Caliper Tricep', 'calipertriceps'),
    skinfold('Caliper Subscapular', 'calipersubscapular'),
    skinfold('Caliper Axilla', 'caliperaxilla'),
    skinfold('Caliper Suprailiac', 'calipersuprailiac'),
    skinfold('Caliper Abdomen', 'caliperabdomen'),
    skinfold('Caliper Thigh', 'caliperthigh'),
  ],
  steps: [{ title: 'Steps', type: 'step' }],
  sleep: [{ title: 'Sleep', type: 'sleep' }],
  full: [
    { title: 'Total Score', type: 'totalscore' },
    { title: 'Deep Squat', type: 'deepSquat' },
    { title: 'Hurdle Step', type: 'hurdleStep' },
    { title: 'Inline Lunge', type: 'inlineLunge' },
    { title: 'Shoulder Mobility', type: 'shoulderMobility' },
    { title: 'Shoulder Clearing Test', type: 'shoulderMobilityClearing' },
    { title: 'Active Straight Leg Raise', type: 'activeStraightLegRaise' },
    { title: 'Trunk Stability Pushup', type: 'trunkStabilityPushUp' },
    { title: 'Extension Clearing Test', type: 'extensionClearing' },
    { title: 'Rotary Stability', type: 'rotaryStability' },
    { title: 'Flexion Clearing Test', type: 'flexionClearing' },
  ],
  modified: [
    { title: 'Total Score', type: 'totalscore' },
    { title: 'Deep Squat', type: 'deepSquat' },
    { title: 'Shoulder Mobility', type: 'shoulderMobility' },
    { title: 'Shoulder Clearing Test', type: 'shoulderMobilityClearing' },
    { title: 'Active Straight Leg Raise', type: 'activeStraightLegRaise' },
    { title: 'Active Straight Leg Raise Clearing Test', type: 'activeStraightLegRaiseClearing' },
    girth('Forward Reach - Left', 'forwardReachLeft'),
    girth('Forward Reach - Right', 'forwardReachRight'),
    { title: 'Ankle Clearing Test Mobility - Left', type: 'ankleMobilityClearingLeft' },
    { title: 'Ankle Clearing Test Mobility - Right', type: 'ankleMobilityClearingRight' },
    { title: 'Ankle Clearing Test Pain - Left', type: 'anklePainClearingLeft' },
    { title: 'Ankle Clearing Test Pain - Right', type: 'anklePainClearingRight' },
  ],
} satisfies Record<string, GraphMenuItem[]>;

const TAB_NAMES: Record<GraphTab, string> = {
  biometrics: 'Biometrics',
  measurements: 'Body Measurements',
  calipers: 'Calipers',
  steps: 'Steps',
  sleep: 'Sleep',
  full: 'FULL FMS',
  modified: 'MODIFIED FMS',
};

const TABS = Object.keys(MENUS) as GraphTab[];
const itemsOf = (tab: GraphTab): readonly GraphMenuItem[] => MENUS[tab];
export const isFMS = (tab: string): tab is FmsTab => tab === 'full' || tab === 'modified';

/** The tests that both sets of movements have count as those of the modified one. */
export const getTabByType = (type: string): GraphTab | null =>
  TABS.findLast((tab) => itemsOf(tab).some((item) => item.type === type)) ?? null;

export interface GraphMenuSection {
  tab: GraphTab;
  title: string;
  data: readonly GraphMenuItem[];
}
/** The graphs to which this one's menu leads. */
export const dropDownMenuData = (page: string): GraphMenuSection[] =>
  TABS.filter((tab) => isFMS(tab) !== (page === 'bodystats' || isHealthDataType(page))).map((tab) => ({
    tab,
    title: TAB_NAMES[tab],
    data: itemsOf(tab),
  }));

export function getGraphUnit(tab: string, type: string, units: UserUnits): string {
  const unitType = tab in MENUS ? itemsOf(tab as GraphTab).find((item) => item.type === type)?.unitType : undefined;
  return unitType ? { ...units, unitCaliper }[unitType] : '';
}

const TIMEFRAMES: Partial<Record<number, string>> = {
  0.5: EVENT_ACTION.GRAPH_NAV_TIMEFRAME_2W,
  1: EVENT_ACTION.GRAPH_NAV_TIMEFRAME_1M,
  3: EVENT_ACTION.GRAPH_NAV_TIMEFRAME_3M,
  6: EVENT_ACTION.GRAPH_NAV_TIMEFRAME_6M,
  12: EVENT_ACTION.GRAPH_NAV_TIMEFRAME_1Y,
  24: EVENT_ACTION.GRAPH_NAV_TIMEFRAME_2Y,
  36: EVENT_ACTION.GRAPH_NAV_TIMEFRAME_3Y,
};
/** What a chosen length, in months, counts as in the usage figures. */
export const converGraphNavTimeframeToQdUsageType = (months: number): string => TIMEFRAMES[months] ?? 'undefined';
