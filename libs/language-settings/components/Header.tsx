import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Strings } from '../strings';
import { useLanguageTheme } from '../theme';

interface HeaderProps {
  title: string;
  subtitle?: string;
  showBackButton?: boolean;
  onBackPress?: () => void;
}

export function Header({ title, subtitle, showBackButton = true, onBackPress }: HeaderProps) {
  const { styles, colors } = useLanguageTheme().theme;
  return (
    <View style={styles.headerContainer}>
      {showBackButton && (
        <Pressable
          role="button"
          aria-label={Strings.BACK}
          hitSlop={12}
          style={({ pressed }) => [styles.headerBackButton, pressed && own.pressed]}
          onPress={onBackPress}
        >
          <View style={own.icon}>
            <View style={[own.caret, { borderColor: colors.text.title }]} />
          </View>
        </Pressable>
      )}
      <View style={own.texts}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
    </View>
  );
}

const own = StyleSheet.create({
  pressed: { opacity: 0.7 },
  icon: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  // Two sides of a turned square: the library needs no icon set for one caret.
  caret: {
    width: 12,
    height: 12,
    borderLeftWidth: 2,
    borderBottomWidth: 2,
    borderRadius: 1,
    transform: [{ translateX: 3 }, { rotate: '45deg' }],
  },
  texts: { flex: 1 },
});
