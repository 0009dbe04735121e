import { useState } from 'react';
import { colors } from '@/constants/colors';
import { TavunButton } from '@/ui/TavunButton';
import { ThemedButton } from '@/ui/ThemedButton';
import { Caption, Columns, GallerySection } from './GallerySection';

export function ButtonsSection() {
  const [presses, setPresses] = useState(0);
  const onPress = () => setPresses(presses + 1);
  return (
    <GallerySection title="Buttons">
      <Columns>
        <ThemedButton title="Themed" onPress={onPress} />
        <TavunButton title="Tavun" onPress={onPress} />
      </Columns>
      <Columns>
        <ThemedButton title="Themed off" disabled onPress={onPress} />
        <TavunButton title="Tavun off" disabled onPress={onPress} />
      </Columns>
      <Columns>
        <ThemedButton title="Themed busy" loading onPress={onPress} />
        <TavunButton title="Tavun busy" loading onPress={onPress} />
      </Columns>
      <TavunButton
        title="Outlined"
        mode="outlined"
        backgroundColor="transparent"
        labelColor={colors.base.white}
        buttonHeight={40}
        onPress={onPress}
      />
      <Caption>Presses: {presses}</Caption>
    </GallerySection>
  );
}
