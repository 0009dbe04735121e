import { StyleSheet, Text, View } from 'react-native';
import { useStore } from 'zustand';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { useColumnMargin } from '@/libs/ui-kit/column';
import { useSpoken } from '@/platform/views/useSpoken';
import { StatusMessage } from '@/ui/StatusMessage';
import { useChatConnection } from '../../chatConnection';
import { chatTheme } from '../chatTheme';
import { MessageList, type MessageListProps } from './MessageList';

/** The messages, or why there are none to see. */
export function MessageArea(props: MessageListProps) {
  const { store, refresh } = props.conversation;
  const stage = useStore(store, (state) => state.stage);
  const { isOnline } = useChatConnection();
  const start = useStore(store, (state) => state.start);

  const beside = useColumnMargin();
  return (
    <View style={[styles.area, { marginHorizontal: -beside, paddingHorizontal: beside }]}>
      {!isOnline && <Reconnecting />}
      {stage === 'open' && <MessageList key={start.key} {...props} />}
      {stage === 'failed' && (
        <StatusMessage
          icon="WifiSlash"
          title="Couldn't load this chat"
          detail="Check your connection and try again."
          action={{ title: Strings.TRY_AGAIN, onPress: refresh }}
        />
      )}
    </View>
  );
}

function Reconnecting() {
  const text = 'Reconnecting...';
  return (
    <Text role="status" {...useSpoken(text)} style={styles.reconnecting}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  area: { ...chatTheme.messageList, flex: 1 },
  reconnecting: {
    ...typography.label3,
    paddingVertical: 6,
    color: colors.whiteOpacity.white80,
    backgroundColor: colors.whiteOpacity.white20,
    textAlign: 'center',
  },
});
