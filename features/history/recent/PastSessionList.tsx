import { SectionList, StyleSheet, Text, View, type CellRendererProps } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { useJustChanged } from '@/libs/ui-kit/useJustChanged';
import { useToday } from '@/ui/dates';
import { ListSpinner } from '@/ui/ListSpinner';
import { groupSessionsByDate } from '../groupSessionsByDate';
import type { SessionHistoryItem } from '../sessionRows';
import { PastSessionRow } from './PastSessionRow';
import { useChatTooltip, VIEWABILITY } from './useChatTooltip';
import type { RowActions } from './useRowActions';

interface PastSessionListProps {
  rows: SessionHistoryItem[];
  actions: RowActions;
  isLoadingMore: boolean;
  onEndReached: () => void;
}

export function PastSessionList({ rows, actions, isLoadingMore, onEndReached }: PastSessionListProps) {
  const sections = groupSessionsByDate(rows, useToday());
  const hasJustMoved = useJustChanged(rows[0]?.id); // a new session stands above all others
  const { carriesTooltip, handleCloseTooltip, onViewableItemsChanged } = useChatTooltip(rows);

  return (
    <SectionList
      testID="past-sessions"
      sections={sections}
      // A call and a therapy session may have the same id.
      keyExtractor={({ id, session_id }) => `${id}-${session_id}`}
      renderItem={({ item, index }) => (
        <PastSessionRow
          item={item}
          index={index}
          actions={actions}
          hasJustMoved={hasJustMoved}
          showChatTooltip={carriesTooltip(item)}
          handleCloseTooltip={handleCloseTooltip}
        />
      )}
      renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
      renderSectionFooter={() => <View style={styles.sectionFooter} />}
      ItemSeparatorComponent={Divider}
      CellRendererComponent={Cell}
      ListFooterComponent={<ListSpinner isLoading={isLoadingMore} />}
      contentContainerStyle={styles.list}
      // As in a host's logs, the rows hold the sheet that asks for a reason.
      keyboardShouldPersistTaps="handled"
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      initialNumToRender={10}
      maxToRenderPerBatch={5}
      windowSize={5}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.1}
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
}

function SectionHeader({ title }: { title: string }) {
  return title ? (
    <Text role="heading" style={styles.sectionTitle}>
      {title}
    </Text>
  ) : null;
}

function Divider() {
  return <View style={styles.divider} />;
}

/** Each row lies above the next, over which its tooltip hangs. */
function Cell({ index, style, onLayout, onFocusCapture, children }: CellRendererProps<SessionHistoryItem>) {
  return (
    <View style={[style, { zIndex: -index }]} onLayout={onLayout} {...{ onFocusCapture }}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 8 },
  sectionTitle: {
    ...typography.label2P,
    paddingHorizontal: 16,
    paddingBottom: 4,
    color: colors.whiteOpacity.white60,
  },
  sectionFooter: { height: 32 },
  divider: { height: 1, marginHorizontal: 16, zIndex: -1, backgroundColor: colors.whiteOpacity.white10 },
});
