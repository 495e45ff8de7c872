import type { ImageSourcePropType } from 'react-native';
import { imageTable } from '@/ui/media/imageTable';

/** In the order in which somebody can choose from them. */
export const groupIcons = imageTable({
  apple: require('@/assets/images/userGroups/apple.png'),
  athletic_shoe: require('@/assets/images/userGroups/athletic_shoe.png'),
  baseball: require('@/assets/images/userGroups/baseball.png'),
  basketball: require('@/assets/images/userGroups/basketball.png'),
  bear: require('@/assets/images/userGroups/bear.png'),
  bikini: require('@/assets/images/userGroups/bikini.png'),
  blossom: require('@/assets/images/userGroups/blossom.png'),
  bride_with_veil: require('@/assets/images/userGroups/bride_with_veil.png'),
  butterfly: require('@/assets/images/userGroups/butterfly.png'),
  clap: require('@/assets/images/userGroups/clap.png'),
  earth_americas: require('@/assets/images/userGroups/earth_americas.png'),
  facepunch: require('@/assets/images/userGroups/facepunch.png'),
  fire: require('@/assets/images/userGroups/fire.png'),
  fireworks: require('@/assets/images/userGroups/fireworks.png'),
  fist: require('@/assets/images/userGroups/fist.png'),
  football: require('@/assets/images/userGroups/football.png'),
  heart: require('@/assets/images/userGroups/heart.png'),
  herb: require('@/assets/images/userGroups/herb.png'),
  knife_fork_plate: require('@/assets/images/userGroups/knife_fork_plate.png'),
  lion: require('@/assets/images/userGroups/lion.png'),
  lips: require('@/assets/images/userGroups/lips.png'),
  medal: require('@/assets/images/userGroups/medal.png'),
  muscle: require('@/assets/images/userGroups/muscle.png'),
  rabbit: require('@/assets/images/userGroups/rabbit.png'),
  rainbow: require('@/assets/images/userGroups/rainbow.png'),
  raised_hands: require('@/assets/images/userGroups/raised_hands.png'),
  raising_hand: require('@/assets/images/userGroups/raising_hand.png'),
  rocket: require('@/assets/images/userGroups/rocket.png'),
  rugby_football: require('@/assets/images/userGroups/rugby_football.png'),
  soccer: require('@/assets/images/userGroups/soccer.png'),
  star2: require('@/assets/images/userGroups/star2.png'),
  sunny: require('@/assets/images/userGroups/sunny.png'),
  sunrise: require('@/assets/images/userGroups/sunrise.png'),
  tada: require('@/assets/images/userGroups/tada.png'),
  tennis: require('@/assets/images/userGroups/tennis.png'),
  tiger: require('@/assets/images/userGroups/tiger.png'),
  tomato: require('@/assets/images/userGroups/tomato.png'),
  trophy: require('@/assets/images/userGroups/trophy.png'),
  unicorn: require('@/assets/images/userGroups/unicorn.png'),
  volleyball: require('@/assets/images/userGroups/volleyball.png'),
  weight_lifter: require('@/assets/images/userGroups/weight_lifter.png'),
});

const PREFIX = 'qd-emoji-';
const byName: Partial<Record<string, ImageSourcePropType>> = groupIcons;

/** What a group's `icon` can be. */
export const groupIconNames = Object.keys(groupIcons).map((name) => PREFIX + name);

export const findKnownGroupIcon = (icon: string) => byName[icon.slice(PREFIX.length)];
/** The picture that a group's `icon` names. */
export const findGroupIcon = (icon: string) => findKnownGroupIcon(icon) ?? groupIcons.lion;
