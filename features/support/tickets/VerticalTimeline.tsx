import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EventPropertyMap } from '@/analytics/events';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { formatDateWithFullMonthAndTime } from '@/ui/dates';
import { AttachmentCard } from './AttachmentCard';
import { FollowUpBox } from './FollowUpBox';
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

interface TimelineRowProps extends PropsWithChildren {
  update: TicketTimelineEntry;
  index: number;
  /** Of all rows. */
  count: number;
}

/** One update, and the line down to the next one. */
function TimelineRow({
  update: { createdAt, title, description },
  index,
  count,
  children,
}: TimelineRowProps) {
  const isCurrent = index === 0;
  const isLast = index === count - 1;
  const color = isCurrent ? base.white : whiteOpacity.body;

  return (
    <View style={[styles.row, !isLast && styles.gap]}>
      {!isLast && (
        <View style={[styles.line, count > 2 && styles.faintLine, isCurrent && styles.brightLine]} />
      )}
      <View style={[styles.circle, isCurrent && styles.currentCircle]} />
      <View style={styles.texts}>
        <Text style={styles.time}>{formatDateWithFullMonthAndTime(createdAt)}</Text>
        <View style={styles.separator} />
        <Text style={[typography.label2P, { color }]}>{title}</Text>
        {description?.trim() ? <Text style={[styles.description, { color }]}>{description}</Text> : null}
        {children}
      </View>
    </View>
  );
}

const { base, whiteOpacity } = theme.colors;

const CIRCLE = 16;

const styles = StyleSheet.create({
  list: { paddingBottom: 16 },
  row: { flexDirection: 'row', gap: 12 },
  gap: { paddingBottom: 56 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    borderWidth: 2,
    borderColor: whiteOpacity.bordersAndButtons,
    backgroundColor: '#000',
  },
  currentCircle: { borderColor: base.white },
  // From the middle of this circle to the middle of the next, which covers its end.
  line: { position: 'absolute', left: CIRCLE / 2 - 1, top: CIRCLE / 2, bottom: -CIRCLE / 2, width: 2 },
  faintLine: { backgroundColor: whiteOpacity.inputField },
  brightLine: gradientStyle(`linear-gradient(to bottom, ${base.white}, ${whiteOpacity.inputField})`),
  texts: { flex: 1, gap: 8 },
  time: { ...typography.label3, color: whiteOpacity.placeholderText },
  separator: { height: 1, backgroundColor: whiteOpacity.inputField },
  description: { ...typography.body3, opacity: 0.8 },
});
