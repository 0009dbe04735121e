import { useEffect, useEffectEvent, useState } from 'react';
import type { StoredUser } from '@/core/models/user';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { AvatarEntry } from '../avatars/catalogue';
import { useInfiniteAvatarsQuery } from '../avatars/useInfiniteAvatarsQuery';

/** Goes before the built-in avatars. The server's list begins with it anyway. */
function ownAvatar(user: StoredUser | null): AvatarEntry | undefined {
  const picture = user?.avatar_thumb_url;
  if (!picture) return undefined;
  return { id: user.avatar_id ?? -1, name: 'Your avatar', gender: 0, image: picture, thumb_url: picture };
}

/** The avatar in the carousel's centre, and whether it is a new one. Hosts don't choose. */
export function useAvatarChoice() {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const catalogue = useInfiniteAvatarsQuery(!isHost);
  const [activeIndex, setActiveIndex] = useState(0);
  const [hasMoved, setMoved] = useState(false);

  const listed = catalogue.avatars[user?.gender?.toLowerCase() === 'female' ? 'Female' : 'Male'];
  const own = catalogue.isBuiltIn && !isHost ? ownAvatar(user) : undefined;
  const avatars = own ? [own, ...listed] : listed;
  const active = avatars[activeIndex];
  const isNew = catalogue.isBuiltIn
    ? hasMoved && active !== own
    : active?.id !== catalogue.selectedAvatar?.id;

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
