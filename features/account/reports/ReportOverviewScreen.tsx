import { FlatList, StyleSheet, View } from 'react-native';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { normalizePages, useNextPage } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { cardStyle } from '@/ui/cardStyle';
import { HeadingAndText } from '@/ui/HeadingAndText';
import { NoRows } from '@/ui/NoRows';
import { StatusMessage } from '@/ui/StatusMessage';
import { TitledScreen } from '@/ui/TitledScreen';
import { ContactCustomerSupport } from '../../wallet/contact/ContactCustomerSupport';
import { ActionRow } from './ActionRow';
import { useDisciplinaryActions, type ReportOverviewMetaData } from './requests';

/** The warnings and bans that the signed-in person has been given. */
export function ReportOverviewScreen() {
  const { isHost, rechargeCount } = useGlobalContext('isHost', 'rechargeCount');
  const query = useDisciplinaryActions();
  const loadNextPage = useNextPage(query);
  const summary = query.data?.pages[0]?.transformed.metaData;
  const actions = normalizePages(query.data?.pages);

  useViewEvent(
    A.VIEWED_REPORT_OVERVIEW_SCREEN,
    { [A.SCREEN_NAME]: A.REPORT_OVERVIEW_SCREEN, [A.RECHARGE_COUNT]: rechargeCount, [A.IS_HOST]: isHost },
    `${isHost} ${rechargeCount}`,
  );

  return (
    <TitledScreen title={Strings.REPORT_OVERVIEW}>
      {summary && summary.warningCount > 0 ? (
        <>
          <FlatList
            data={actions}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item, index }) => (
              <ActionRow action={item} isFirst={index === 0} isLast={index === actions.length - 1} />
            )}
            ListHeaderComponent={<SummaryCard {...summary} />}
            contentContainerStyle={styles.list}
            onEndReachedThreshold={0.1}
            onEndReached={loadNextPage}
          />
          <ContactCustomerSupport message={Strings.NEED_HELP_PLEASE_CONTACT} style={styles.support} />
        </>
      ) : (
        <NoRows isLoading={query.isPending} error={query.error} onRetry={() => void query.refetch()}>
          <StatusMessage
            icon="ShieldCheck"
            title={Strings.REPORT_OVERVIEW_EMPTY_TITLE}
            detail={Strings.REPORT_OVERVIEW_EMPTY_SUBTITLE}
          />
        </NoRows>
      )}
    </TitledScreen>
  );
}

function SummaryCard({ image, title, description }: ReportOverviewMetaData) {
  return (
    <View style={styles.card}>
      {image ? <RemoteImage uri={image} contentFit="contain" style={styles.picture} /> : null}
      <HeadingAndText
        title={title}
        description={description}
        titleStyle={typography.title2}
        descriptionStyle={typography.body3}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 8 },
  card: { ...cardStyle, alignItems: 'center', gap: 8, marginBottom: 16, padding: 20 },
  picture: { width: 88, height: 88 },
  support: { padding: 16 },
});
