import { useEffect, useState } from 'react';
import { getEnvVars } from '@/core/env';
import { describeError } from '@/core/errors';
import { plainClient } from '@/core/http/createClient';
import { crashReports } from '@/platform/kits/crashReports';
import { device } from '@/platform/kits/device';
import { network } from '@/platform/kits/network';
import { requestLocationPermission } from '../session/permissions';
import type { GeoLocationData } from './geoLocation';

const SERVICE_TIMEOUT_MS = 4000;

/** Looks up once where the device is. A login never waits for it: it sends what is known by then. */
export function useLocation(): { geoLocationData: GeoLocationData } {
  const [geoLocationData, setGeoLocationData] = useState<GeoLocationData>({});

  useEffect(() => {
    void lookUp().then(setGeoLocationData);
  }, []);

  return { geoLocationData };
}

async function lookUp(): Promise<GeoLocationData> {
  const fromService = await orNull('Error in getting Location , ', askService);
  const connection = await orNull('Error getting IPv4 address: ', () => network.state());
  const { region, timeZone } = device.locale();
  const place = await requestLocationPermission();
  return {
    phone_config: { ip_address: connection?.ipAddress ?? null, region, timezone: timeZone },
    ...(place && { location_permission_details: place }),
    ...(fromService && { location_service_provider_details: fromService }),
  };
}

async function askService(): Promise<Record<string, unknown> | null> {
  const { data } = await plainClient.get(getEnvVars().GEOLOCATION_API_URL, { timeout: SERVICE_TIMEOUT_MS });
  // A Wi-Fi's login page answers with text, which would be flattened letter by letter.
  return typeof data === 'object' ? data : null;
}

async function orNull<Answer>(context: string, ask: () => Promise<Answer>): Promise<Answer | null> {
  try {
    return await ask();
  } catch (error) {
    crashReports.log(context + describeError(error));
    return null;
  }
}
