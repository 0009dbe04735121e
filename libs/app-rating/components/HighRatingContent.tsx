import { Image, Text, View } from 'react-native';
import { useParts } from '../../ui-kit/parts';
import { AppRatingSource } from '../enums';
import { HighRatingAnimation } from '../highRatingAnimation';
import { useAppRatingTheme } from '../theme';

export function HighRatingContent({ title, subtitle }: { title: string; subtitle: string }) {
  const { source, styles } = useAppRatingTheme().theme;
  const { Animation } = useParts();
  const own = styles.highRatingContent;
  return (
    <View style={own.container}>
      <View style={own.titleContainer}>
        <Text style={own.thankYouTitle}>{title}</Text>
        <Text role="heading" style={own.thankYouSubtitle}>
          {subtitle}
        </Text>
      </View>
      <View style={own.lottiePlaceholder}>
        {source === AppRatingSource.TAVUN ? (
          <Animation source={HighRatingAnimation} loop style={own.lottie} />
        ) : (
          <Image source={require('../images/MivoIcon.png')} resizeMode="contain" style={own.staticImage} />
        )}
      </View>
    </View>
  );
}
