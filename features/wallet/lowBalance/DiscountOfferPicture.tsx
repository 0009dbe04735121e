import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Lottie } from '@/platform/views/Lottie';
import { PackagePicture } from '../PackagePicture';

const REWIND_MS = 2000;

/** The offer's animation, or else its image. */
export function DiscountOfferPicture({ animation, image }: { animation?: string; image?: string }) {
  if (animation) return <Rewinding address={animation} />;
  return image ? <PackagePicture uri={image} style={styles.picture} /> : null;
}

/** Runs once from its last frame to its first, in the same time however long the file is. */
function Rewinding({ address }: { address: string }) {
  const [progress, setProgress] = useState(1);

  useEffect(() => {
    const driver = new Animated.Value(1);
    driver.addListener(({ value }) => setProgress(value));
    const run = Animated.timing(driver, { toValue: 0, duration: REWIND_MS, useNativeDriver: false });
    run.start();
    return () => run.stop();
  }, []);

  return <Lottie source={address} progress={progress} style={styles.picture} />;
}

// It gives way where the texts and buttons need the room.
const styles = StyleSheet.create({ picture: { width: '100%', height: 230, flexShrink: 1, marginTop: 8 } });
