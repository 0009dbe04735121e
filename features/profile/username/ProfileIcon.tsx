import { Image, type ImageProps } from 'react-native';

/** An identity card on a purple disc. */
export function ProfileIcon({ style, ...props }: Partial<ImageProps>) {
  return (
    <Image
      aria-hidden
      source={require('@/assets/images/profile-icon.png')}
      style={[{ width: 104, height: 104 }, style]}
      {...props}
    />
  );
}
