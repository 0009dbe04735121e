import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { listOf, textOf } from '@/core/utils/values';
import type { Member } from '@/platform/kits/videoService/contract';
import { PersonPicture } from '@/ui/PersonPicture';

interface RemoteUserDetailsProps {
  remoteUser: Member | undefined;
  avatarSize?: number;
  showsInterests?: boolean;
  /** Stand under the name. */
  children?: ReactNode;
}

/** Who is on the line, and what they like to talk about. */
export function RemoteUserDetails({
  remoteUser,
  avatarSize = 128,
  showsInterests = true,
  children,
}: RemoteUserDetailsProps) {
  const interests = new Set(listOf(remoteUser?.custom.interests).flatMap((item) => textOf(item) || []));

  return (
    <View style={styles.card}>
      <PersonPicture
        uri={remoteUser?.image}
        style={[styles.avatar, { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 }]}
      />
      <Text role="heading" numberOfLines={3} style={styles.name}>
        {remoteUser?.name}
      </Text>
      {children}
      {showsInterests && interests.size > 0 && (
        <View style={styles.interests}>
          {[...interests].map((interest) => (
            <Text key={interest} style={styles.interest}>
              {interest}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  avatar: { backgroundColor: colors.whiteOpacity.white10 },
  name: { ...typography.headline3, color: colors.base.white, textAlign: 'center' },
  interests: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  interest: {
    ...typography.label2,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 16,
    overflow: 'hidden',
    color: colors.base.white,
    backgroundColor: colors.whiteOpacity.white10,
  },
});
