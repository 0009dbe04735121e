import { BOOKING_TYPE } from '@/constants/enums';
import type { Medium } from '@/core/models/host';
import type { CallType } from '@/platform/kits/videoService/contract';
import type { BookingType } from './booking';

// "Audio or video" is a `Medium` on our screens, a code in our server's bookings, and a text to the video service.

export const bookingTypeOf = (medium: Medium): BookingType =>
  medium === 'video' ? BOOKING_TYPE.VIDEO : BOOKING_TYPE.AUDIO;

export const callTypeOf = (type: BookingType): CallType =>
  type === BOOKING_TYPE.VIDEO ? 'default' : 'audio_call';
