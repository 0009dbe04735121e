import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RemoteImageProps } from './RemoteImage.types';

/** A plain <img>: React Native's Image draws itself twice more while it loads, which a scrolling list feels. */
export function RemoteImage({
  uri,
  style,
  contentFit = 'cover',
  label = '',
  standIn,
  onLoad,
  onError,
}: RemoteImageProps) {
  const [brokenUri, setBrokenUri] = useState<string>();
  return (
    <View style={[styles.box, style]}>
      {uri && uri !== brokenUri ? (
        <img
          key={uri}
          src={uri}
          alt={label}
          draggable={false}
          decoding="async"
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: contentFit }}
          onLoad={onLoad}
          onError={() => {
            setBrokenUri(uri);
            onError?.();
          }}
        />
      ) : (
        standIn
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
