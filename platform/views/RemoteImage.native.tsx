import { Image } from 'expo-image';
import type { RemoteImageProps } from './RemoteImage.types';

export function RemoteImage({ uri, label, ...props }: RemoteImageProps) {
  return (
    <Image
      {...props}
      source={uri || null}
      recyclingKey={uri} // a reused row must not show the last person's face while it loads
      cachePolicy="memory-disk"
      accessible={Boolean(label)}
      accessibilityLabel={label}
    />
  );
}
