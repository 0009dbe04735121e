import { StyleSheet, Text, View } from 'react-native';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { openUrl } from '@/core/utils/openUrl';
import { truncateText } from '@/core/utils/text';

const LINK = /(https?:\/\/\S+)/;

/** A heading over a text whose links can be opened. */
export const TicketInfoBlock = ({
  headingText,
  subHeadingText,
}: {
  headingText: string;
  subHeadingText: string;
}) => (
  <View>
    <Text style={styles.heading}>{headingText}</Text>
    <Text style={styles.text}>
      {subHeadingText.split(LINK).map((piece, index) =>
        // Every second piece is a link.
        index % 2 ? (
          <Text key={index} role="link" style={styles.link} onPress={() => void openUrl(piece)}>
            {truncateText(piece.replace(/^https?:\/\//, ''), 30, '…')}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  </View>
);

const { base, primary, whiteOpacity } = theme.colors;

const styles = StyleSheet.create({
  heading: { ...typography.label2, color: base.white },
  text: { ...typography.body3, color: whiteOpacity.body },
  link: { color: primary.light100, textDecorationLine: 'underline' },
});
