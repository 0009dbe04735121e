import { useEffect, useEffectEvent, useState } from 'react';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useInfiniteAvatarsQuery } from '../avatars/useInfiniteAvatarsQuery';

/** The avatar in the carousel's centre, and whether it is a new one. Hosts don't choose. */
export function useAvatarChoice() {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const catalogue = useInfiniteAvatarsQuery(!isHost);
  const [activeIndex, setActiveIndex] = useState(0);
  const [hasMoved, setMoved] = useState(false);

  const avatars = catalogue.avatars[user?.gender?.toLowerCase() === 'female' ? 'Female' : 'Male'];
  const active = avatars[activeIndex];
  // The built-in list doesn't know the person's avatar: its first one must not replace theirs unasked.
  const isNew = catalogue.isBuiltIn ? hasMoved : active?.id !== catalogue.selectedAvatar?.id;

  // Once another avatar is saved, the cached pages begin with the wrong one. The next visit must not show it.
  const [pictureAtOpening] = useState(user?.avatar_thumb_url);
  const dropOutdatedPages = useEffectEvent(() => {
    if (user?.avatar_thumb_url !== pictureAtOpening) catalogue.resetData();
  });
  useEffect(() => () => dropOutdatedPages(), []);

  return {
    active,
    newAvatar: isNew && !isHost ? active : undefined,
    isFirstLoad: catalogue.isFirstLoad,
    carousel: {
      avatars,
      activeIndex,
      onActiveIndexChange: (index: number) => {
        if (index !== activeIndex) setMoved(true);
        setActiveIndex(index);
      },
      avatarsLoading: catalogue.loading,
      onEndReached: catalogue.fetchNextPage,
    },
  };
}
