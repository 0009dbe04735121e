import { StyleSheet, View } from 'react-native';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { CloseButton } from '@/ui/CloseButton';
import { ImageCarousel } from './ImageCarousel';

export function ImagePreviewScreen({ navigation, route }: ScreenProps<'ImagePreviewScreen'>) {
  const { uris, initialIndex, commonAnalyticsData } = route.params;
  const shown = uris.filter(Boolean);
  const isEmpty = shown.length === 0;

  useViewEvent(A.VIEWED_ATTACHMENT, commonAnalyticsData ?? {}, !isEmpty);

  return (
    <AppSafeScreenView>
      <View style={styles.screen}>
        <CloseButton style={styles.close} onPress={() => navigation.goBack()} />
        {!isEmpty && (
          <ImageCarousel uris={shown} initialIndex={initialIndex} pageShare={0.82} dotsOffset={30} />
        )}
      </View>
    </AppSafeScreenView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.base.black },
  close: { paddingHorizontal: 16, paddingVertical: 11 },
});
