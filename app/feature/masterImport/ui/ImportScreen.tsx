import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { RetryRow } from '@/base/pagedList/RetryRow';
import { usePages } from '@/base/pagedList/usePages';
import { choiceImages } from '@/ui/media/choiceImages';
import { Icon } from '@/platform/icon';
import { CollapseArrow } from '@/ui/components/CollapseArrow';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { FlatList } from '@/ui/components/scrolling';
import { nullScreen } from '@/ui/texts/nullScreens';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { buildFolders, isNullNode, listRows, nextWorkoutsOf, type ImportTreeNode, type TreeRow } from '../model';
import { Spinner } from '@/ui/components/loading/Spinner';

export interface ImportScreenProps {
  from: NonNullable<ImportTreeNode['from']>;
  shared: ImportTreeNode[];
  personal: ImportTreeNode[];
  selectedWorkoutList: readonly ImportTreeNode[];
  /** Covers the tree while workouts are copied. */
  showProgressBar?: boolean;
  /** From 0 to 1. */
  progress?: number;
  selectWorkout: (workout: ImportTreeNode, multipleSelect: boolean) => void;
  /** A folder, program or phase is opened or closed. */
  nodePressed?: (node: ImportTreeNode) => void;
  /** The end of its list comes into sight. */
  fetchMoreData?: (node: ImportTreeNode) => void;
  multipleSelect?: boolean;
  /** What is missing is on its way. */
  inProgress?: boolean;
}

/** Points for each level. */
const INDENT = 10;

/** Ready-made workouts in their folders, one or several of which can be chosen. */
export function ImportScreen(props: ImportScreenProps) {
  const { from, shared, personal, selectedWorkoutList, showProgressBar = false, progress = 0 } = props;
  const { selectWorkout, nodePressed, fetchMoreData, multipleSelect = true } = props;
  const { inProgress = false } = props;
  const dispatch = useDispatch();
  const [open, setOpen] = useState<ReadonlySet<string>>(new Set());
  const toggle = (key: string) => {
    const next = new Set(open);
    if (!next.delete(key)) next.add(key);
    setOpen(next);
  };

  const drawRow = ({ key, node, level, isEnd }: TreeRow) => {
    if (isEnd) return <ListEnd node={node} onNear={() => fetchMoreData?.(node)} />;
    const { title, icon, retry } = node;
    if (isNullNode(node)) {
      const isComing = inProgress && retry !== undefined;
      return (
        <View style={styles.missing}>
          {!isComing && <Label style={styles.missingText}>{title}</Label>}
          {!isComing && retry && <LinkButton text={nullScreen.connection.button} onPress={() => dispatch(retry)} />}
          <LoadingOverlay inProgress={isComing} overlayColor={colors.transparent} indicatorSize="small" />
        </View>
      );
    }
    if (!node.items)
      return (
        <View style={{ paddingLeft: INDENT * level }}>
          <SelectableItem
            text={title}
            // Workouts of a phase often differ at the end of their names only.
            size="dynamic"
            {...(icon !== undefined && { icon })}
            selected={selectedWorkoutList.some(({ id }) => id === node.id)}
            selectedIcon={multipleSelect ? choiceImages.selected : choiceImages.checked}
            {...(multipleSelect && { unselectedIcon: choiceImages.nonSelectedDot })}
            onPress={() => selectWorkout(node, multipleSelect)}
          />
        </View>
      );
    return (
      <ListTouchable
        accessibilityLabel={title}
        aria-expanded={open.has(key)}
        onPress={() => {
          nodePressed?.(node);
          toggle(key);
        }}
      >
        <ListItem size="settings">
          <View style={[styles.branch, { paddingLeft: INDENT * level }]}>
            {icon !== undefined && <Icon source={icon} color={colors.dark} style={styles.icon} />}
            <View style={styles.title}>
              <ListTitle>{title}</ListTitle>
            </View>
            <CollapseArrow isOpen={open.has(key)} />
          </View>
        </ListItem>
      </ListTouchable>
    );
  };
  return (
    <View style={styles.page}>
      <FlatList
        data={listRows(buildFolders(from, shared, personal), open)}
        keyExtractor={({ key }) => key}
        // Lists go on loading about one screen ahead.
        windowSize={3}
        renderItem={({ item }) => (
          <>
            {drawRow(item)}
            {!item.isEnd && <ListDivider offset={INDENT * (item.level + 2)} />}
          </>
        )}
      />
      {showProgressBar && <ImportOverlay progress={progress} />}
    </View>
  );
}

function ListEnd({ node, onNear }: { node: ImportTreeNode; onNear: () => void }) {
  const { loading, failed } = usePages(nextWorkoutsOf(node));
  const tell = useEffectEvent(onNear);
  useEffect(() => tell(), []);
  if (failed) return <RetryRow onPress={onNear} />;
  return loading ? <Spinner size="small" color={colors.grayAluminium} style={styles.more} /> : null;
}

function ImportOverlay({ progress }: { progress: number }) {
  const { backgroundColor, barColor } = useTheme().progressBar;
  const { width } = useWindowDimensions();
  const bar = { width: 0.7 * width, backgroundColor };
  return (
    <View style={styles.cover}>
      <Label style={styles.coverText}>Importing workouts</Label>
      <View role="progressbar" aria-label="Importing workouts" aria-valuenow={100 * progress} style={[styles.bar, bar]}>
        <View style={[styles.done, { width: `${100 * progress}%`, backgroundColor: barColor }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  branch: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  title: { flex: 1 },
  missing: { minHeight: 132, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  missingText: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.gray3 },
  more: { padding: 12 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    backgroundColor: colors.resumeOverlayColor,
  },
  coverText: { fontSize: 17, color: colors.white },
  bar: { height: 10, borderRadius: 5, overflow: 'hidden' },
  done: { height: 10, borderRadius: 5 },
});
