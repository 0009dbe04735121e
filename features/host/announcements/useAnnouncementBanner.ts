import { useQuery } from '@tanstack/react-query';
import { languageIdsOf } from '@/core/models/user';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { getAnnouncementBanner } from '../requests';

export function useAnnouncementBanner() {
  const { user } = useGlobalContext('user');
  return useQuery(getAnnouncementBanner({ preferred_languages: languageIdsOf(user) }));
}
