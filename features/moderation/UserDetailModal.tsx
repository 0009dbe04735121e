import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { BottomSheetScrollView } from '@/libs/ui-kit/sheet/content';
import { InterestChip } from '@/ui/InterestChip';
import { PersonPicture } from '@/ui/PersonPicture';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';

type Id = number | string | null | undefined;

interface UserDetailModalProps {
  onClose: () => void;
  avatarUrl: string;
  userName: string;
  languages: readonly string[];
  interests: readonly { key?: Id; name: string }[];
  aboutMe: string;
  /** For the event, as all that follow: the person shown. */
  userID: Id;
  /** The viewer. */
  hostID: Id;
  rechargeCount: number;
  source: string;
}

/** Another person's public profile, in a sheet as high as its content. */
export function UserDetailModal({
  onClose,
  avatarUrl,
  userName,
  languages,
  interests,
  aboutMe,
  userID,
  hostID,
  rechargeCount,
  source,
}: UserDetailModalProps) {
  const [height, setHeight] = useState(500);
  const insets = useSafeAreaInsets();
  const room = useWindowDimensions().height * 0.9 - insets.top - insets.bottom;

  const properties = {
    [A.SCREEN_NAME]: A.PROFILE_DETAIL_BOTTOM_SHEET,
    [A.SOURCE]: source,
    [A.RECHARGE_COUNT]: rechargeCount,
    [A.USER_ID]: userID,
    [A.HOST_ID]: hostID,
    [A.USERNAME]: userName,
    [A.INTERESTS]: interests,
  };
  // By content: callers build the interests anew as they draw.
  useViewEvent(A.VIEWED_PROFILE_BOTTOM_SHEET, properties, JSON.stringify(properties));

  return (
    <TavunBottomSheet
      modalVisible
      hideModal={onClose}
      height={Math.min(height, room)}
      isFitted
      shouldRenderRNKeyboardView
    >
      <BottomSheetScrollView onContentSizeChange={(_, contentHeight) => setHeight(contentHeight + 20)}>
        <PersonPicture uri={avatarUrl} contentFit="cover" style={styles.picture} />
        <View style={styles.texts}>
          <SpokenHeading style={styles.name}>{userName}</SpokenHeading>
          <Text style={styles.languages}>{languages.join(', ')}</Text>
          <View style={styles.chips}>
            {interests.map(({ key, name }, index) => (
              <InterestChip key={key ?? index} interest={{ id: index, name }} />
            ))}
          </View>
          {aboutMe ? <Text style={styles.about}>{aboutMe}</Text> : null}
        </View>
      </BottomSheetScrollView>
    </TavunBottomSheet>
  );
}

const { white5, white60, white80 } = colors.whiteOpacity;

const styles = StyleSheet.create({
  picture: { width: '100%', height: 300, backgroundColor: white5 },
  texts: { paddingHorizontal: 20, paddingTop: 16 },
  name: { ...typography.title1, color: colors.base.white },
  languages: { ...typography.label2, minHeight: typography.label2.lineHeight, marginTop: 2, color: white60 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 12 },
  about: { ...typography.body2, marginTop: 16, color: white80 },
});
