import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { logConversionEvent, logTapEvent, type EventPropertyMap } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CustomerSupportFieldType, FormSourceType } from '@/constants/enums';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { BottomSheetScrollView } from '@/libs/ui-kit/sheet/content';
import { SheetHandle } from '@/ui/SheetHandle';
import { SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import { useDynamicForm, type SupportFormField } from '../form/formFields';
import { FormFields } from '../form/FormFields';
import { SubmitButton } from '../form/SubmitButton';
import { useSupportForm, type SupportFormState } from '../form/useSupportForm';
import type { Id } from '../types';
import { Unloaded } from '../Unloaded';
import { replyToTicket } from './requests';

const START_HEIGHT = 500;
const HANDLE_SPACE = 40;

interface TicketReplyBottomSheetProps {
  hideModal: () => void;
  /** The ticket's. */
  id: Id;
  /** After the reply has been taken, which may be after the sheet has been closed. */
  onSubmit: () => void;
  commonAnalyticsData: EventPropertyMap;
}

const needsText = ({ fieldType, isRequired }: SupportFormField) =>
  fieldType === CustomerSupportFieldType.TEXTAREA && isRequired;

/** Answers support's question about a ticket. Mount it for each opening, so that it starts afresh. */
export function TicketReplyBottomSheet({
  hideModal,
  id,
  onSubmit,
  commonAnalyticsData: properties,
}: TicketReplyBottomSheetProps) {
  const { showSnackbar } = useSnackbar();
  const { fields, query } = useDynamicForm(
    { ticket_id: id, source: FormSourceType.REPLY },
    { enabled: true, gcTime: 0 },
  );
  const form = useSupportForm(fields && [...fields].sort((a, b) => a.orderId - b.orderId), {
    trims: true,
    checksLength: fields?.some(needsText),
    send: (formState, inDoubtSince) => replyToTicket(id, formState, inDoubtSince),
    onSent: finish,
  });

  useViewEvent(A.VIEWED_UPLOAD_FOLLOWUP_BS, properties);

  function finish({ selectedImages }: SupportFormState) {
    showSnackbar('Your ticket has been updated.', ...SUCCESS_LOOK);
    const sent = { ...properties, [A.ATTACHMENT_FLAG]: selectedImages.length > 0 };
    logTapEvent(A.TAP_SUBMIT_FOLLOWUP_CTA, sent);
    logConversionEvent(A.TICKET_STATUS_UPDATED, { ...sent, [A.SCREEN_NAME]: A.OTHER_ISSUE_SCREEN });
    onSubmit();
  }

  const window = useWindowDimensions();
  const [height, setHeight] = useState(START_HEIGHT);
  function fitContent(contentHeight: number) {
    const target = Math.min(contentHeight + HANDLE_SPACE, window.height * 0.9);
    // Small changes would only make it tremble.
    if (Math.abs(target - height) > 10) setHeight(target);
  }

  return !fields ? (
    <TavunBottomSheet modalVisible hideModal={hideModal} height={475}>
      <Unloaded query={query} />
    </TavunBottomSheet>
  ) : (
    <TavunBottomSheet modalVisible hideModal={hideModal} height={height} isFitted>
      <View style={styles.sheet}>
        <SheetHandle />
        <BottomSheetScrollView
          contentContainerStyle={styles.content}
          onContentSizeChange={(_, contentHeight) => fitContent(contentHeight)}
        >
          <SpokenHeading style={styles.title}>Reply to Ticket</SpokenHeading>
          <FormFields form={form} />
          <SubmitButton form={form} width="96%" />
        </BottomSheetScrollView>
      </View>
    </TavunBottomSheet>
  );
}

const { base } = theme.colors;

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  content: { gap: 32, paddingHorizontal: 16 },
  title: { ...typography.title1, textAlign: 'center', color: base.white },
});
