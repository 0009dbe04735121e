import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import type { Guideline } from '../configs';
import { CommunityGuidelinesItem } from './CommunityGuidelinesItem';

export function CommunityGuidelinesList({ guidelines }: { guidelines?: Guideline[] }) {
  if (!guidelines?.length) return null;
  return (
    <View role="list">
      {guidelines.map((guideline, index) => (
        <Fragment key={guideline.title}>
          {index > 0 && <View style={styles.separator} />}
          <CommunityGuidelinesItem {...guideline} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  separator: { height: 1, backgroundColor: colors.whiteOpacity.white10 },
});
