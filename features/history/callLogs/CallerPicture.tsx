import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { listOf, textOf } from '@/core/utils/values';
import { callListItemStyles } from '@/ui/callListItemStyles';
import { PersonPicture } from '@/ui/PersonPicture';
import { Ripple } from '@/ui/Ripple';
import { UserDetailModal } from '../../moderation/UserDetailModal';
import type { Caller, SessionHistoryItem } from '../sessionRows';
import { logPictureTap } from './events';

/** Opens the caller's profile, unless either has blocked the other. */
export function CallerPicture({ row, isBlocked }: { row: SessionHistoryItem; isBlocked: boolean }) {
  const [isProfileOpen, setProfileOpen] = useState(false);
  const caller = row.customer ?? {};

  function onPress() {
    logPictureTap(row);
    setProfileOpen(!isBlocked);
  }

  return (
    <>
      <Ripple
        aria-label={`Profile of ${textOf(caller.name) ?? ''}`}
        style={[callListItemStyles.userImage, styles.frame, isBlocked && styles.dimmed]}
        onPress={onPress}
      >
        <PersonPicture uri={textOf(caller.avatar?.image)} isBlocked={isBlocked} style={styles.picture} />
      </Ripple>
      {isProfileOpen && <CallerProfile caller={caller} onClose={() => setProfileOpen(false)} />}
    </>
  );
}

function CallerProfile({ caller, onClose }: { caller: Caller; onClose: () => void }) {
  const { user, rechargeCount } = useGlobalContext('user', 'rechargeCount');
  return (
    <UserDetailModal
      onClose={onClose}
      avatarUrl={textOf(caller.avatar?.image) ?? ''}
      userName={textOf(caller.name) ?? ''}
      languages={listOf(caller.preferred_languages).flatMap(({ name }) => textOf(name) ?? [])}
      interests={listOf(caller.interests).map(({ id, name }, index) => ({
        key: id ?? index,
        name: textOf(name) ?? '',
      }))}
      aboutMe={textOf(caller.about_me) ?? ''}
      userID={caller.user_id}
      hostID={user?.user_id}
      rechargeCount={rechargeCount}
      source={AnalyticsConstants.PAST_SESSION_SCREEN}
    />
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: 45, height: 45, backgroundColor: colors.whiteOpacity.white10 },
  dimmed: { opacity: 0.5 },
});
