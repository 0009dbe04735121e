import { FlatList, StyleSheet, Text, View } from 'react-native';
import { logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { normalizePages, useNextPage } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { NoRows } from '@/ui/NoRows';
import { PersonPicture } from '@/ui/PersonPicture';
import { StatusMessage } from '@/ui/StatusMessage';
import { TavunButton } from '@/ui/TavunButton';
import { TitledScreen } from '@/ui/TitledScreen';
import { useBlockedUsers, type BlockedUserItem } from '../../moderation/blocks';
import { useUnblock } from '../../moderation/useUnblock';

const forHosts = {
  title: 'Blocked users',
  count: Strings.BLOCKED_USERS_COUNT,
  empty: { title: Strings.NO_BLOCKED_USERS, detail: Strings.NO_BLOCKED_HOST_DESCRIPTION },
  idProperty: A.CUSTOMER_ID,
};

const forCustomers = {
  title: Strings.BLOCKED_BUDDIES,
  count: Strings.BLOCKED_BUDDIES_COUNT,
  empty: { title: Strings.NO_BLOCKED_BUDDIES, detail: Strings.NO_BLOCKED_USER_DESCRIPTION },
  idProperty: A.HOST_ID,
};

export function BlockedScreen() {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const query = useBlockedUsers();
  const loadNextPage = useNextPage(query);
  const people = normalizePages(query.data?.pages);
  const role = isHost ? forHosts : forCustomers;

  const properties = {
    [A.SCREEN_NAME]: A.BLOCKED_USERS_SCREEN,
    [A.BLOCKED_USERS_COUNT]: people.length,
    [A.USER_ID]: user?.user_id,
  };
  useViewEvent(A.VIEWED_BLOCKED_USERS_SCREEN, properties, `${isHost} ${people.length}`);

  const logUnblockTap = ({ id }: BlockedUserItem) =>
    logTapEvent(A.TAP_UNBLOCK_CTA, { ...properties, [role.idProperty]: id });

  return (
    <TitledScreen title={role.title} subtitle={query.data && role.count(people.length)}>
      <FlatList
        data={people}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <BlockedRow person={item} onUnblock={() => logUnblockTap(item)} />}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          <NoRows isLoading={query.isPending} error={query.error} onRetry={() => void query.refetch()}>
            <StatusMessage icon="Prohibit" {...role.empty} />
          </NoRows>
        }
        contentContainerStyle={styles.list}
        onEndReachedThreshold={0.1}
        onEndReached={loadNextPage}
      />
    </TitledScreen>
  );
}

function BlockedRow({ person, onUnblock }: { person: BlockedUserItem; onUnblock: () => void }) {
  const { id, name, thumbUrl } = person;
  const [unblock, isUnblocking] = useUnblock({ failureText: 'Something went wrong.Please try again later.' });
  return (
    <View style={styles.row}>
      {thumbUrl ? <PersonPicture uri={thumbUrl} style={styles.picture} /> : null}
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <TavunButton
        title={Strings.UNBLOCK}
        aria-label={`${Strings.UNBLOCK} ${name}`}
        mode="text"
        loading={isUnblocking}
        buttonHeight={36}
        labelStyle={typography.label3P}
        buttonStyle={styles.button}
        onPress={() => {
          onUnblock();
          void unblock(id, name);
        }}
      />
    </View>
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 73 },
  picture: { width: 45, height: 45, borderRadius: 23, backgroundColor: colors.whiteOpacity.white10 },
  name: { ...typography.label2, flex: 1, color: colors.base.white, textTransform: 'capitalize' },
  // As wide with the spinner as with its word.
  button: { minWidth: 84, paddingHorizontal: 4, borderRadius: 12 },
  separator: { height: 1, backgroundColor: colors.whiteOpacity.white10 },
});
