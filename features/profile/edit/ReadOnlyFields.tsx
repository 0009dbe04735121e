import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { formatDayMonthYear } from '@/ui/dates';
import { FormNote } from './FormSection';

export function ReadOnlyFields({ showsUsername }: { showsUsername: boolean }) {
  const { user, isHost, isTherapist } = useGlobalContext('user', 'isHost', 'isTherapist');
  const languages = user?.preferred_languages?.map(({ name }) => name).join(', ');
  const fields = [
    { label: Strings.USERNAME, value: user?.name, isShown: showsUsername },
    { label: Strings.GENDER, value: user?.gender, isShown: true },
    { label: 'Date of birth', value: birthdayOf(user?.date_of_birth), isShown: isHost && !isTherapist },
    { label: 'Preferred Language', value: languages, isShown: true },
    { label: 'About you', value: user?.description, isShown: isHost },
  ].filter(({ isShown }) => isShown);

  return (
    <View style={styles.block}>
      <View role="list" aria-label="Not editable" style={styles.box}>
        {fields.map(({ label, value }) => (
          <View key={label} role="listitem" style={styles.field}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{String(value ?? '')}</Text>
          </View>
        ))}
      </View>
      <FormNote>Above fields are not editable</FormNote>
    </View>
  );
}

function birthdayOf(stored: string | null | undefined): string {
  if (!stored) return '';
  const shown = formatDayMonthYear(stored);
  if (!shown) console.warn('The stored date of birth is no valid date');
  return shown;
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  box: { gap: 16, padding: 16, borderRadius: 16, backgroundColor: colors.whiteOpacity.white5 },
  field: { gap: 4 },
  label: { ...typography.label3, color: colors.whiteOpacity.white60 },
  value: { ...typography.body2, color: colors.base.white },
});
