import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { listOf, textOf } from '@/core/utils/values';
import type { ChatUser } from '@/platform/kits/chatService/contract';
import { UserDetailModal } from '../../moderation/UserDetailModal';

/** The chat's users carry their interests and languages as records or as plain texts. */
const namesOf = (items: readonly ({ name: string } | string)[] | undefined) =>
  listOf(items).flatMap((item) => textOf(typeof item === 'object' ? item.name : item) || []);

/** The customer's profile, as a host sees it. */
export function PeerSheet({ peer, onClose }: { peer: ChatUser; onClose: () => void }) {
  const { user, rechargeCount } = useGlobalContext('user', 'rechargeCount');
  return (
    <UserDetailModal
      onClose={onClose}
      avatarUrl={peer.image ?? ''}
      userName={peer.name ?? ''}
      languages={namesOf(peer.preferred_languages)}
      interests={namesOf(peer.interests).map((name, key) => ({ key, name }))}
      aboutMe={textOf(peer.about_me) ?? ''}
      userID={peer.id}
      hostID={user?.user_id}
      rechargeCount={rechargeCount}
      source={AnalyticsConstants.CHAT_SCREEN}
    />
  );
}
