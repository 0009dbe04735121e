import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { useColumn } from '@/libs/ui-kit/column';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { ChatScreen } from './ChatScreen';

const BARS = { statusTopColor: colors.base.black100, statusBottomColor: colors.base.black100 };

/** The route "ChatScreen". Another channel is another visit: nothing of the last one stays. */
export default function ChatChannel({ route: { params }, navigation }: ScreenProps<'ChatScreen'>) {
  return (
    <AppSafeScreenView configuration={BARS}>
      <View style={[styles.page, useColumn()]}>
        <ChatScreen key={params.channelId} {...params} onLeave={() => navigation.goBack()} />
      </View>
    </AppSafeScreenView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
