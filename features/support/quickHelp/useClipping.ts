import { useState } from 'react';

/** Of an answer's body text. */
export const LINE_HEIGHT = 20;

/** How many lines of an answer show at first; 0 stands for all. "Show more" is worth a tap: it brings at least three. */
export function linesShown(height: number, hasVideo: boolean): number {
  const limit = hasVideo ? 300 : 600;
  return height > limit ? limit / LINE_HEIGHT - 3 : 0;
}

/** A long answer is cut until "Show more". To know whether it is long, it is laid out whole and unseen first. */
export function useClipping(answer: string, hasVideo: boolean) {
  const [isExpanded, setExpanded] = useState(false);
  const [measured, setMeasured] = useState<{ key: string; height: number }>();
  const key = `${hasVideo} ${answer}`;
  const isMeasured = measured?.key === key;
  const lines = isMeasured && !isExpanded ? linesShown(measured.height, hasVideo) : 0;

  return {
    /** For the view that is measured: another text must lay out anew, also if it is as high as the last. */
    key,
    isMeasured,
    numberOfLines: lines,
    isClipped: lines > 0,
    measure: (height: number) => !isMeasured && setMeasured({ key, height }),
    expand: () => setExpanded(true),
  };
}
