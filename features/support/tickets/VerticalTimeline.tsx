import { StyleSheet, View } from 'react-native';
import type { EventPropertyMap } from '@/analytics/events';
import { AttachmentCard } from './AttachmentCard';
import { FollowUpBox } from './FollowUpBox';
import { TimelineRow } from './TimelineRow';
import type { TicketTimelineEntry } from './timeline';

interface VerticalTimelineProps {
  /** The current one first. */
  updates: TicketTimelineEntry[];
  /** Support waits for the person. */
  isActionRequired: boolean | undefined;
  onPressUpload: () => void;
  /** The ticket's. */
  status: number | null | undefined;
  commonAnalyticsData: EventPropertyMap;
}

/** What has happened to a ticket. */
export function VerticalTimeline({
  updates,
  isActionRequired,
  onPressUpload,
  status,
  commonAnalyticsData,
}: VerticalTimelineProps) {
  return (
    <View style={styles.list}>
      {updates.map((update, index) => (
        <TimelineRow key={index} update={update} index={index} count={updates.length}>
          {index === 0 && isActionRequired && (
            <FollowUpBox
              requestedStatus={update.status}
              ticketStatus={status}
              commonAnalyticsData={commonAnalyticsData}
              onPress={onPressUpload}
            />
          )}
          {update.attachments.length > 0 && (
            <AttachmentCard
              attachments={update.attachments}
              isCurrent={index === 0}
              commonAnalyticsData={commonAnalyticsData}
            />
          )}
        </TimelineRow>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 16 } });
