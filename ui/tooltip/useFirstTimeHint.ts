import { useEffect, useState } from 'react';
import { ToolTipContent, type ToolTipName } from './toolTips';
import { isToolTipViewed } from './viewedToolTips';

/** Opens a hint as soon as it is its turn, unless this device has seen it. Hand the answer to a `ToolTip`. */
export function useFirstTimeHint(name: ToolTipName, isItsTurn: boolean) {
  const [stage, setStage] = useState<'waiting' | 'open' | 'closed'>('waiting');
  const isDue = isItsTurn && stage === 'waiting';

  useEffect(() => {
    if (!isDue) return undefined;
    let isStale = false;
    void isToolTipViewed(name).then((isViewed) => {
      if (!isStale) setStage(isViewed ? 'closed' : 'open');
    });
    return () => void (isStale = true);
  }, [isDue, name]);

  return {
    name,
    text: ToolTipContent[name],
    showTooltip: stage === 'open',
    setShowTooltip: () => setStage('closed'),
  };
}
