import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { SpokenHeading } from '@/libs/SpokenHeading';

interface HeadingAndTextProps {
  title: string | null | undefined;
  description: string | null | undefined;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
}

/** Centred, for below a picture. The server may leave out either. */
export const HeadingAndText = ({ title, description, titleStyle, descriptionStyle }: HeadingAndTextProps) => (
  <>
    {title ? (
      <SpokenHeading detail={description} style={[styles.title, titleStyle]}>
        {title}
      </SpokenHeading>
    ) : null}
    {description ? <Text style={[styles.description, descriptionStyle]}>{description}</Text> : null}
  </>
);

const styles = StyleSheet.create({
  title: { ...typography.headline3, color: colors.base.white, textAlign: 'center' },
  description: { ...typography.body2, color: colors.whiteOpacity.white80, textAlign: 'center' },
});
