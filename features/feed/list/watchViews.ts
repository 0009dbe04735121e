const MINIMUM_VIEW_MS = 1000;

export interface ViewReport {
  visibleIds: number[];
  /** Those of them who weren't in the last report. */
  newIds: number[];
  direction: 'up' | 'down';
}

/**
 * Reports the hosts who have stayed in view for the minimum time. The list's own timer goes by position, so it
 * would miss a host whom a message moves into the view.
 */
export function watchViews(getOffset: () => number, onReport: (report: ViewReport) => void) {
  const waiting = new Set<{ ids: number[]; timer: ReturnType<typeof setTimeout> }>();
  let visibleIds: number[] = [];
  let offsetAtLastReport: number | undefined;

  function report(ids: number[], fromOffset: number | undefined) {
    const newIds = ids.filter((id) => !visibleIds.includes(id));
    if (newIds.length === 0 && ids.length === visibleIds.length) return;
    visibleIds = ids;
    offsetAtLastReport = getOffset();
    onReport({
      visibleIds,
      newIds,
      direction: fromOffset === undefined || offsetAtLastReport > fromOffset ? 'down' : 'up',
    });
  }

  return {
    /** Call it whenever the hosts in view change. */
    see(ids: number[]) {
      for (const earlier of waiting) earlier.ids = earlier.ids.filter((id) => ids.includes(id));
      // Read now: an earlier look may report first and move `offsetAtLastReport`, which would hide the direction.
      const fromOffset = offsetAtLastReport;
      const look = {
        ids,
        timer: setTimeout(() => {
          waiting.delete(look);
          report(look.ids, fromOffset);
        }, MINIMUM_VIEW_MS),
      };
      waiting.add(look);
    },

    /** Nothing is reported until the next `see`. Hosts who have been reported aren't reported again after it. */
    pause() {
      for (const { timer } of waiting) clearTimeout(timer);
      waiting.clear();
    },
  };
}
