import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings, Symbols } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { useColumnWidth } from '@/libs/ui-kit/column';
import { useSpoken } from '@/platform/views/useSpoken';
import { PersonPicture } from '@/ui/PersonPicture';
import { FadingLine } from './FadingLine';

/** One's own small picture hangs into the card's corner. On a shorter card the texts keep below it. */
const SHORT = 360;

export function FaceRequestOverlay({ participantName, image }: { participantName: string; image: string }) {
  const height = useWindowDimensions().height * 0.5;
  const size = { width: useColumnWidth() * 0.8, height };
  const news = `${participantName}${Symbols.APPOSTROPHY_S} ${Strings.FACE_IS_NOT_VISIBLE}`;
  const spoken = useSpoken(`${news}. ${Strings.PLEASE_ASK_THEM_TO_SHOW_THEIR_FACE}`);
  return (
    <View role="alert" {...spoken} style={[styles.card, size, height < SHORT && styles.low]}>
      <Text style={styles.heading}>{Strings.FACE_DETECTION_HEADING}</Text>
      <FadingLine width={140} color={colors.base.white} />
      <PersonPicture uri={image} style={styles.picture} />
      <Text style={styles.line}>{news}</Text>
      <Text style={styles.advice}>{Strings.PLEASE_ASK_THEM_TO_SHOW_THEIR_FACE}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 24,
    borderColor: colors.primary.primary500,
    backgroundColor: colors.base.black,
  },
  low: { justifyContent: 'flex-end' },
  heading: { ...typography.headline3, color: colors.base.white },
  picture: {
    width: 104,
    height: 104,
    marginVertical: 16,
    borderRadius: 52,
    backgroundColor: colors.whiteOpacity.white10,
  },
  line: { ...typography.title3, color: colors.base.white, textAlign: 'center' },
  advice: { ...typography.body2, marginTop: 6, color: colors.whiteOpacity.white70, textAlign: 'center' },
});
