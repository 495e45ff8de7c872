import type { ImageSourcePropType } from 'react-native';
import { movementVideos, sampleVideo } from '@/core/config';
import { imageTable } from '@/ui/media/imageTable';
import type { FmsType } from './model';

export const fmsImages = imageTable({
  deepSquat: require('./ui/images/ds_640x360.jpg'),
  hurdleStep: require('./ui/images/hs_640x360.jpg'),
  inlineLunge: require('./ui/images/il_640x360.jpg'),
  shoulderMobility: require('./ui/images/sm_640x360.jpg'),
  shoulderMobilityClearing: require('./ui/images/sict_640x360.jpg'),
  activeStraightLegRaise: require('./ui/images/aslr_640x360.jpg'),
  trunkStabilityPushUp: require('./ui/images/tspu_640x360.jpg'),
  extensionClearing: require('./ui/images/ect_640x360.jpg'),
  rotaryStability: require('./ui/images/rs_640x360.jpg'),
  flexionClearing: require('./ui/images/fct_640x360.jpg'),
  forwardReach: require('./ui/images/fr_640x360.jpg'),
  ankleMobilityClearing: require('./ui/images/mcs_640x360.jpg'),
  activeStraightLegRaiseClearing: require('./ui/images/comingSoon.png'),
  anklePainClearing: require('./ui/images/comingSoon.png'),
  comingSoon: require('./ui/images/comingSoon.png'),
  comment: require('./ui/images/notesBubble.png'),
});

/** A value, one for each side, or none: a heading among the tests. */
type Format = 'single' | 'L/R' | 'header';
/** A score of 0 to 3, plus or minus, or a length. */
export type FmsInput = 'int' | 'pass' | 'length';

/** Of a video, by quality. */
type Links = Record<'mobile' | 'hd' | 'fhd', string>;
const supplied = JSON.parse(movementVideos) as Partial<Record<string, Links>>;
const linksOf = (test: string): Links => supplied[test] ?? { mobile: sampleVideo, hd: sampleVideo, fhd: sampleVideo };

export interface FmsTestDefinition {
  /** Its key, also among the results. */
  name: string;
  displayName: string;
  format: Format;
  image?: ImageSourcePropType;
  input?: FmsInput;
  /** The service works out a score of it. */
  final?: boolean;
  /** The key of the test that must be passed for the score to count. */
  clearing?: string;
  displayClearingName?: string;
  /** Where it isn't that of the test. */
  clearingFormat?: Format;
  clearingImage?: ImageSourcePropType;
  videoType?: 'vimeo';
  videoMobileUrl?: Links;
  videoMobileUrlClearing?: Links;
}

type Picture = keyof typeof fmsImages;
interface Definition extends Pick<FmsTestDefinition, 'displayName' | 'format' | 'input' | 'final'> {
  clearing?: Picture;
  displayClearingName?: string;
  clearingFormat?: Format;
  hasClearingVideo?: boolean;
}

/** Adds pictures and videos, which go by the keys. */
const define = (definitions: Record<string, Definition>): Record<string, FmsTestDefinition> =>
  Object.fromEntries(
    Object.entries(definitions).map(([name, { hasClearingVideo = false, ...definition }]) => [
      name,
      {
        name,
        ...definition,
        ...(definition.format !== 'header' && {
          image: fmsImages[name as Picture],
          videoType: 'vimeo',
          videoMobileUrl: linksOf(name),
        }),
        ...(definition.clearing && { clearingImage: fmsImages[definition.clearing] }),
        ...(definition.clearing && hasClearingVideo && { videoMobileUrlClearing: linksOf(definition.clearing) }),
      },
    ]),
  );

const shared = {
  deepSquat: { displayName: 'Deep Squat', format: 'single', input: 'int', final: true },
  shoulderMobility: {
    displayName: 'Shoulder Mobility',
    format: 'L/R',
    input: 'int',
    final: true,
    clearing: 'shoulderMobilityClearing',
    displayClearingName: 'Shoulder Clearing Test',
    hasClearingVideo: true,
  },
  activeStraightLegRaise: { displayName: 'Active Straight Leg Raise', format: 'L/R', input: 'int', final: true },
} satisfies Record<string, Definition>;

/** In the order of the screen. */
export const full = define({
  deepSquat: shared.deepSquat,
  hurdleStep: { displayName: 'Hurdle Step', format: 'L/R', input: 'int', final: true },
  inlineLunge: { displayName: 'Inline Lunge', format: 'L/R', input: 'int', final: true },
  shoulderMobility: shared.shoulderMobility,
  activeStraightLegRaise: shared.activeStraightLegRaise,
  trunkStabilityPushUp: {
    displayName: 'Trunk Stability Pushup',
    format: 'single',
    input: 'int',
    final: true,
    clearing: 'extensionClearing',
    displayClearingName: 'Extension Clearing Test',
    hasClearingVideo: true,
  },
  rotaryStability: {
    displayName: 'Rotary Stability',
    format: 'L/R',
    input: 'int',
    final: true,
    clearing: 'flexionClearing',
    displayClearingName: 'Flexion Clearing Test',
    clearingFormat: 'single',
    hasClearingVideo: true,
  },
});
export const fullExercises = Object.keys(full);

export const modified = define({
  deepSquat: shared.deepSquat,
  shoulderMobility: shared.shoulderMobility,
  activeStraightLegRaise: {
    ...shared.activeStraightLegRaise,
    clearing: 'activeStraightLegRaiseClearing',
    displayClearingName: 'Active Straight Leg Raise Clearing Test',
  },
  header: { displayName: 'Lower MCS', format: 'header' },
  forwardReach: { displayName: 'Forward Reach', format: 'L/R', input: 'length', final: false },
  ankleMobilityClearing: {
    displayName: 'Ankle Clearing Test (Mobility)',
    format: 'L/R',
    input: 'pass',
    final: false,
    clearing: 'anklePainClearing',
    displayClearingName: 'Ankle Clearing Test (Pain)',
    hasClearingVideo: true,
  },
});
export const modifedExercices = Object.keys(modified);

/** A test as a row of the screen, with its clearing test. */
export interface FmsTest extends FmsTestDefinition {
  clearingExercise?: FmsTestDefinition;
}

function withClearing(test: FmsTestDefinition): FmsTest {
  const { clearing, displayClearingName = '', clearingFormat, clearingImage, videoMobileUrlClearing } = test;
  if (!clearing) return test;
  const clearingExercise: FmsTestDefinition = {
    name: clearing,
    displayName: displayClearingName,
    format: clearingFormat ?? test.format,
    input: 'pass',
    ...(clearingImage !== undefined && { image: clearingImage }),
    ...(videoMobileUrlClearing && { videoType: 'vimeo', videoMobileUrl: videoMobileUrlClearing }),
  };
  return { ...test, clearingExercise };
}

const toTests = (names: string[], definitions: Record<string, FmsTestDefinition>): FmsTest[] =>
  names.flatMap((name) => definitions[name] ?? []).map(withClearing);

const TESTS = { full: toTests(fullExercises, full), modified: toTests(modifedExercices, modified) };

export const testsOf = (type: FmsType): readonly FmsTest[] => (type === 'modified' ? TESTS.modified : TESTS.full);
