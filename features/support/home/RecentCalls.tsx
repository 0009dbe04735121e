import { ScrollView, StyleSheet } from 'react-native';
import { CallSupportCardType } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import type { SupportCallItem } from '../items';
import { CallSupportCard } from '../sessions/CallSupportCard';
import { HomeSection } from './HomeSection';

export function RecentCalls({ calls }: { calls: SupportCallItem[] }) {
  return (
    <HomeSection title={Strings.RECENT_SESSIONS}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.cards}
      >
        {calls.map((call) => (
          <CallSupportCard key={call.id} cardType={CallSupportCardType.RECENTS} itemData={call} />
        ))}
      </ScrollView>
    </HomeSection>
  );
}

const styles = StyleSheet.create({
  // To both edges of the screen.
  strip: { marginHorizontal: -16 },
  // Each card brings the gap behind it.
  cards: { paddingLeft: 16, paddingRight: 4 },
});
