import { useEffect, useState } from 'react';
import type { ViewToken } from 'react-native';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { fetchData, saveData } from '@/core/storage/storage';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { useIsClearForHints } from '@/ui/tooltip/useIsClearForHints';
import type { SessionHistoryItem } from '../sessionRows';
import { hasSwitchedOff } from './rowRules';

const SHOWN_MS = 5000;

export const VIEWABILITY = { viewAreaCoveragePercentThreshold: 50 };

/** Picks, once on an installation, the first row in view whose host has switched both media off. */
export function useChatTooltip(rows: SessionHistoryItem[]) {
  const isClear = useIsClearForHints();
  const [isDone, setDone] = useState(true);
  const [visibleIds, setVisibleIds] = useState<unknown[]>([]);
  const [shownAt, setShownAt] = useState<SessionHistoryItem>();

  useEffect(() => {
    void fetchData<{ viewed?: boolean }>(STORAGE_KEYS.Call_Log_Chat_TOOLTIP).then((memory) =>
      setDone(memory?.viewed === true),
    );
  }, []);

  const due = isClear && !isDone && rows.find((row) => visibleIds.includes(row.id) && hasSwitchedOff(row));
  if (due) {
    setDone(true);
    setShownAt(due);
  }

  useEffect(() => {
    if (shownAt) void saveData(STORAGE_KEYS.Call_Log_Chat_TOOLTIP, { viewed: true, tapped: true });
  }, [shownAt]);
  useTimeout(() => setShownAt(undefined), shownAt && SHOWN_MS, shownAt);

  // A list refuses a listener that changes. Rows without an index are its section titles.
  const [onViewableItemsChanged] = useState(() => ({ viewableItems }: ViewChange) => {
    const ids = viewableItems.filter(({ index }) => index !== null).map(({ item }) => item.id);
    if (ids.length > 0) setVisibleIds(ids);
  });

  return {
    carriesTooltip: (row: SessionHistoryItem) =>
      shownAt !== undefined && row.session_id === shownAt.session_id,
    handleCloseTooltip: () => setShownAt(undefined),
    onViewableItemsChanged,
  };
}

interface ViewChange {
  viewableItems: ViewToken<SessionHistoryItem>[];
}
