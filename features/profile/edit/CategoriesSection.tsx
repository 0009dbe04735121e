import { StyleSheet, View } from 'react-native';
import type { Interest } from '@/core/models/user';
import { InterestChip } from '@/ui/InterestChip';
import { maxInterestsOf, ruleLinesOf, type ProfileConfig } from '../profileConfig';
import { FormNote, FormSection } from './FormSection';

interface CategoriesSectionProps {
  title: string;
  interests: Interest[];
  chosenIds: number[];
  config: ProfileConfig | undefined;
  onToggle: (interest: Interest) => void;
}

export function CategoriesSection({ title, interests, chosenIds, config, onToggle }: CategoriesSectionProps) {
  const isFull = chosenIds.length >= maxInterestsOf(config);
  const rules = ruleLinesOf(config, 'interests');
  return (
    <FormSection title={title}>
      <View style={styles.chips}>
        {interests.map((interest) => (
          <InterestChip
            key={interest.id}
            interest={interest}
            isSelected={chosenIds.includes(interest.id)}
            isDisabled={isFull && !chosenIds.includes(interest.id)}
            onSelect={onToggle}
          />
        ))}
      </View>
      <FormNote>{rules.join('\n') || 'Select at least 1 category, maximum of 4.'}</FormNote>
    </FormSection>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
