import { Text, type TextProps } from 'react-native';
import { useSpoken } from '@/platform/views/useSpoken';

interface SpokenHeadingProps extends TextProps {
  children: string | null | undefined;
  /** Said after it. */
  detail?: string | null | false;
}

/** Heads what comes up by itself or covers the screen, such as a sheet or a payment's end. */
export function SpokenHeading({ detail, children, ...rest }: SpokenHeadingProps) {
  const spoken = useSpoken([children, detail].filter(Boolean).join('\n'));
  return (
    <Text role="heading" {...spoken} {...rest}>
      {children}
    </Text>
  );
}
