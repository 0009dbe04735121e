import { BOOKING_TYPE } from '@/constants/enums';
import { logError } from '@/core/errors';
import { isAnswer } from '@/core/http/useApi';
import { textOf } from '@/core/utils/values';
import { useCreateCallSwitchRequest, useUpdateCallSwitchRequest } from '../bookingRequests';
import { useCallCustomData } from '../CallScope';
import type { SwitchSurroundings } from './createCallSwitch';

/** Ids go into a path, and reach this phone through the call, where the other member can write anything. */
export function idOf(value: unknown): string | undefined {
  const id = textOf(value);
  return id !== null && /^[\w-]+$/.test(id) ? id : undefined;
}

export function useSwitchRequests(): Pick<SwitchSurroundings, 'createRequest' | 'updateRequest'> {
  const bookingId = idOf(useCallCustomData().bookingDetails?.id);
  const { createCallSwitchRequest } = useCreateCallSwitchRequest();
  const { updateCallSwitchRequest } = useUpdateCallSwitchRequest();

  return {
    async createRequest() {
      const result = bookingId ? await createCallSwitchRequest(bookingId, BOOKING_TYPE.VIDEO) : undefined;
      if (isAnswer(result) && result.status === 200)
        return { requestId: idOf(result.data.booking_request_id) };
      if (result) logError('Error creating video switch request:', isAnswer(result) ? result.status : result);
      return null;
    },
    updateRequest(requestId, status) {
      if (bookingId) void updateCallSwitchRequest(bookingId, requestId, status);
    },
  };
}
