import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { Icon } from '@/platform/icon';
import { lazyView } from '@/ui/components/lazyView';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { SectionTitle } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { setDashConfigration } from '../../actions';
import { getSelectedTiles, tileEvents, type TileSection } from '../../model';
import { shownTiles, tilesConfigurationSectionList } from '../../selectors';
import { PhotosTile } from './PhotosTile';
import { ProgressTile } from './ProgressTile';

const TilesEditor = lazyView(() => import('./TilesEditor'));

const SETTINGS: ImageSourcePropType = require('../images/settings.png');
/** Of the page, and between two tiles. */
const [MARGIN, GAP] = [16, 8];

/** What the client measures: two tiles a row, chosen and ordered by the user. */
export function MyProgress() {
  const dispatch = useDispatch();
  const window = useWindowDimensions();
  const { color } = useTheme().buttons.link.text;
  const kinds = useAppSelector(shownTiles);
  const sections = useAppSelector(tilesConfigurationSectionList);
  const isKnown = useAppSelector((state) => state.clientDashboard.configuration.isKnown);
  const [isEditing, setEditing] = useState(false);

  const width = Math.floor((window.width - 2 * MARGIN - GAP) / 2);
  const size = { width, height: Math.floor(width * 0.85) };

  const edit = () => {
    dispatch(qdUsageThrowEvent(EVENT_ACTION.DASH_CONFIG_TILES));
    setEditing(true);
  };
  const save = (edited: readonly TileSection[]) => {
    const tiles = getSelectedTiles(edited);
    for (const event of tileEvents(getSelectedTiles(sections), tiles)) dispatch(qdUsageThrowEvent(event));
    dispatch(setDashConfigration(tiles));
    setEditing(false);
  };
  return (
    <View>
      <View style={styles.heading}>
        <SectionTitle>MY PROGRESS</SectionTitle>
        <Touchable aria-label="Choose tiles" disabled={!isKnown} onPress={edit} style={styles.button}>
          <Icon source={SETTINGS} color={color} style={styles.icon} />
        </Touchable>
      </View>
      {!isKnown ? (
        <View style={{ height: size.height }}>
          <LoadingOverlay inProgress overlayColor={colors.transparent} />
        </View>
      ) : kinds.length === 0 ? (
        <View style={styles.empty}>
          <NullScreen type="myProgress" size="medium" />
        </View>
      ) : (
        <View style={styles.tiles}>
          {kinds.map((kind) =>
            kind === 'progressPhoto' ? (
              <PhotosTile key={kind} size={size} />
            ) : (
              <ProgressTile key={kind} kind={kind} size={size} />
            ),
          )}
        </View>
      )}
      {isEditing && <TilesEditor sections={sections} onSave={save} onCancel={() => setEditing(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingBottom: 24 },
  empty: { paddingTop: 8, paddingBottom: 32 },
});
