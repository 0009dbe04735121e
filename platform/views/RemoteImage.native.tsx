import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RemoteImageProps } from './RemoteImage.types';

export function RemoteImage({ uri, label, standIn, onError, ...props }: RemoteImageProps) {
  const [brokenUri, setBrokenUri] = useState<string>();
  if (standIn && (!uri || uri === brokenUri)) return <View style={[styles.box, props.style]}>{standIn}</View>;
  return (
    <Image
      {...props}
      source={uri || null}
      recyclingKey={uri} // a reused row must not show the last person's face while it loads
      cachePolicy="memory-disk"
      accessible={Boolean(label)}
      accessibilityLabel={label}
      onError={() => {
        if (uri) setBrokenUri(uri);
        onError?.();
      }}
    />
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
