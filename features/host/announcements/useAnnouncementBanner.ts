import { useQuery } from '@tanstack/react-query';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { getAnnouncementBanner } from '../requests';

export function useAnnouncementBanner() {
  const { user } = useGlobalContext();
  return useQuery(
    getAnnouncementBanner({ preferred_languages: user?.preferred_languages?.map(({ id }) => id) }),
  );
}
