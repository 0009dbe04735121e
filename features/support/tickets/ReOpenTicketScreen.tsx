import { useIsFocused } from '@react-navigation/native';
import { logConversionEvent, logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { FormSourceType } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { useDynamicForm } from '../form/formFields';
import { FormScreen } from '../form/FormScreen';
import { useSupportForm, type SupportFormState } from '../form/useSupportForm';
import { returnToHelpHome } from '../returnToHelpHome';
import { reopenTicket } from './requests';

export function ReOpenTicketScreen({ navigation, route }: ScreenProps<'ReOpenTicketScreen'>) {
  const { ticketId, commonAnalyticsData } = route.params;
  const { showSnackbar } = useSnackbar();
  const isFocused = useIsFocused();
  const { fields, query } = useDynamicForm(
    { ticket_id: ticketId, source: FormSourceType.REOPEN },
    { enabled: isFocused },
  );
  const form = useSupportForm(fields, { send: handleSubmit, onSent: finish });

  const properties = { ...commonAnalyticsData, [A.SCREEN_NAME]: A.REOPEN_TICKET_SCREEN };
  useViewEvent(A.VIEWED_REOPEN_TICKET_SCREEN, properties);

  function handleSubmit(formState: SupportFormState, inDoubtSince: number | undefined) {
    logTapEvent(A.TAP_REOPEN_COMPLAINT, properties);
    return reopenTicket(ticketId, formState, inDoubtSince);
  }

  function finish({ selectedImages }: SupportFormState) {
    showSnackbar(Strings.COMPLAINT_RECEIVED, ...SUCCESS_LOOK);
    logTapEvent(A.VIEWED_REOPEN_STATUS_TOAST, properties); // on purpose as a tap
    logConversionEvent(A.TICKET_STATUS_UPDATED, {
      ...properties,
      [A.SCREEN_NAME]: A.OTHER_ISSUE_SCREEN,
      [A.ATTACHMENT_FLAG]: selectedImages.length > 0,
    });
    returnToHelpHome(navigation);
  }

  function cancel() {
    logTapEvent(A.TAP_REOPEN_CANCEL_CTA, properties);
    navigation.goBack();
  }

  return <FormScreen title={Strings.REOPEN_TICKET} onBack={cancel} form={form} query={query} />;
}
