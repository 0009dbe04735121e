import { getCurrentPositionAsync, reverseGeocodeAsync } from 'expo-location';
import type { Location } from './contract';

export const location: Location = {
  async currentPlace() {
    const { latitude, longitude } = (await getCurrentPositionAsync()).coords;
    const [address] = await reverseGeocodeAsync({ latitude, longitude });
    return address ? { city: address.city, country: address.country } : null;
  },
};
