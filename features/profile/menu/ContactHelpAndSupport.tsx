import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';

export function ContactHelpAndSupport() {
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{Strings.NEED_HELP_PLEASE_VISIT} </Text>
      <Pressable role="link" hitSlop={12} onPress={() => navigateTo('HelpAndSupportCategoryScreen')}>
        <Text style={[styles.text, styles.link]}>{Strings.HELP_AND_SUPPORT}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  text: { ...typography.body3, color: colors.whiteOpacity.white60 },
  link: { color: colors.base.white, textDecorationLine: 'underline' },
});
