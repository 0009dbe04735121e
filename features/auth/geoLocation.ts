import type { Place } from '@/platform/kits/location/contract';

/** Where a login comes from. Empty until the look-up has ended. */
export interface GeoLocationData {
  phone_config?: { ip_address: string | null; region: string | null; timezone: string | null };
  location_permission_details?: Place;
  /** The geolocation service's answer, unread. */
  location_service_provider_details?: Record<string, unknown>;
}

/** `{phone_config: {region: "IN"}}` becomes `{phone_config_region: "IN"}`. */
export function geoLocationAnalytics(data: GeoLocationData): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(data).flatMap(([group, details]) =>
      Object.entries(details ?? {}).map(([field, value]) => [`${group}_${field}`, value || 'NA']),
    ),
  );
}
