import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { logImpressionEvent, logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { attempt } from '@/core/errors';
import { bannersOf, slideTimeOf, type FeedBanner, type FeedBanners } from '@/core/models/feedBanners';
import { openUrlWithInAppBrowser } from '@/core/utils/openUrl';
import { useColumnWidth } from '@/libs/ui-kit/column';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { OfferPaginationDots } from '@/ui/OfferPaginationDots';
import { Pager } from '@/ui/Pager';

interface HomeFeedCarouselProps {
  feedBanners: FeedBanners;
  screenName?: string;
}

export function HomeFeedCarousel({ feedBanners, screenName = 'home_screen' }: HomeFeedCarouselProps) {
  const width = useColumnWidth();
  const [currentIndex, setCurrentIndex] = useState(0);
  // An answer without banners leaves the earlier ones standing.
  const [received, setReceived] = useState(feedBanners);
  if (feedBanners.data && feedBanners !== received) setReceived(feedBanners);
  const banners = bannersOf(received);

  return (
    <View style={styles.strip}>
      <Pager
        loop
        items={banners}
        height={width * 0.18}
        autoPlayInterval={slideTimeOf(feedBanners)}
        onIndexChange={setCurrentIndex}
        renderItem={(banner, index, isCopy) => (
          <Banner
            banner={banner}
            label={`Banner ${index + 1} of ${banners.length}`}
            screenName={screenName}
            isCopy={isCopy}
          />
        )}
      />
      {banners.length > 1 && (
        <OfferPaginationDots count={banners.length} currentIndex={currentIndex} activeDotStyle={styles.dot} />
      )}
    </View>
  );
}

interface BannerProps {
  banner: FeedBanner;
  label: string;
  screenName: string;
  isCopy: boolean;
}

function Banner({ banner, label, screenName, isCopy }: BannerProps) {
  const properties = {
    screen_name: screenName,
    announcement_id: banner.id,
    title: null,
    valid_for: null,
    subtitle: null,
  };

  const shownId = !isCopy && String(banner.id);
  useViewEvent(AnalyticsConstants.VIEWED_HOME_FEED_BANNER, properties, shownId, logImpressionEvent);

  const handleBannerPress = () => {
    logTapEvent(AnalyticsConstants.TAP_HOME_FEED_BANNER, properties);
    void attempt('Error opening URL:', () => openUrlWithInAppBrowser(banner.action, banner.inapp_webview));
  };

  return (
    <Pressable
      role="button"
      aria-label={label}
      tabIndex={isCopy ? -1 : 0}
      style={styles.banner}
      onPress={handleBannerPress}
    >
      <RemoteImage uri={banner.background?.url} style={styles.picture} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 12, marginTop: 28, marginBottom: 12 },
  banner: {
    flex: 1,
    alignSelf: 'center',
    width: '91%',
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.whiteOpacity.white20,
    backgroundColor: colors.whiteOpacity.white5,
  },
  picture: { flex: 1 },
  dot: { width: 6, height: 6 },
});
