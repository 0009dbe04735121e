import { useIsFocused } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { logConversionEvent, logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { FormSourceType } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { attempt } from '@/core/errors';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { recordOf } from '@/core/utils/values';
import { SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { useDynamicForm } from '../form/formFields';
import { FormScreen } from '../form/FormScreen';
import { useSupportForm, type SupportFormState } from '../form/useSupportForm';
import { returnToHelpHome } from '../returnToHelpHome';
import { ticketReopenMutation } from './requests';
import { ticketProperties } from './ticketProperties';

export function ReOpenTicketScreen({ navigation, route }: LinkedScreenProps<'ReOpenTicketScreen'>) {
  const { ticketId = '', analyticsData } = route.params ?? {};
  const { showSnackbar } = useSnackbar();
  const { mutateAsync: reopen } = useMutation(ticketReopenMutation);
  const isFocused = useIsFocused();
  const { fields } = useDynamicForm(
    { ticket_id: ticketId, source: FormSourceType.REOPEN },
    { enabled: isFocused && ticketId !== '' },
  );
  const form = useSupportForm(fields, { send: handleSubmit });

  const properties = {
    ...ticketProperties({ ...recordOf(analyticsData), id: ticketId }),
    [A.SCREEN_NAME]: A.REOPEN_TICKET_SCREEN,
  };
  const logViewed = useEffectEvent(() => logScreenEvent(A.VIEWED_REOPEN_TICKET_SCREEN, properties));
  useEffect(() => logViewed(), []);

  async function handleSubmit(formState: SupportFormState) {
    logTapEvent(A.TAP_REOPEN_COMPLAINT, properties);
    const answer = await attempt('Error reopening the ticket:', () => reopen({ ticketId, formState }));
    if (answer?.status !== 200) return;
    showSnackbar(Strings.COMPLAINT_RECEIVED, ...SUCCESS_LOOK);
    logTapEvent(A.VIEWED_REOPEN_STATUS_TOAST, properties);
    logConversionEvent(A.TICKET_STATUS_UPDATED, {
      ...properties,
      [A.SCREEN_NAME]: A.OTHER_ISSUE_SCREEN,
      [A.ATTACHMENT_FLAG]: formState.selectedImages.length > 0,
    });
    returnToHelpHome(navigation);
  }

  function cancel() {
    logTapEvent(A.TAP_REOPEN_CANCEL_CTA, properties);
    navigation.goBack();
  }

  return <FormScreen title={Strings.REOPEN_TICKET} onBack={cancel} form={form} />;
}
