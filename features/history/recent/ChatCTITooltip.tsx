import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ToolTipContent } from '@/ui/tooltip/toolTips';
import { HintBubble } from '../../feed/card/HintBubble';
import { logChatShowTooltip } from './events';

/** Hangs below a chat button. */
export function ChatCTITooltip({ handleCloseTooltip }: { handleCloseTooltip: () => void }) {
  useEffect(() => logChatShowTooltip(), []);
  return (
    <HintBubble
      text={ToolTipContent.CHAT_TOOLTIP}
      pointsTo="top"
      style={styles.bubble}
      onClose={handleCloseTooltip}
    />
  );
}

const styles = StyleSheet.create({ bubble: { top: 50, right: -4, width: 200 } });
