import { startTrace, stopTrace } from '@/analytics/traces';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import type { Country } from './countries';

// Measures the time from "Get OTP" to a complete code. Neither step ever fails.

const traceName = 'otp_received_time';

export async function startOtpTrace({ otp_provider }: Country): Promise<void> {
  await startTrace({ traceName, attributes: [{ name: 'OTP_Provider', value: otp_provider }] });
  setGlobalValues({ myTrace: { stop: () => stopTrace({ traceName }) } });
}

export function stopOtpTrace(): void {
  void globalValues.getState().myTrace?.stop();
  setGlobalValues({ myTrace: null });
}
