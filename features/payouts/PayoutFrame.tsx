import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren, ReactNode } from 'react';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { HeaderBackButton } from '@/ui/HeaderBackButton';
import { Layout, type LayoutVariant } from '@/ui/Layout';
import { ScreenHeader } from '@/ui/ScreenHeader';

interface PayoutFrameProps extends PropsWithChildren {
  variant?: LayoutVariant;
  title?: string;
  /** At the header's right end. */
  beside?: ReactNode;
  /** In place of going back. */
  onBack?: () => void;
}

/** Around the screens of earnings and payouts: the ground, and the way back. */
export function PayoutFrame({ variant, title, beside, onBack, children }: PayoutFrameProps) {
  const navigation = useNavigation();
  return (
    <AppSafeScreenView configuration={{ hideTopBar: true }}>
      <Layout variant={variant}>
        <ScreenHeader containerStyle={{ paddingLeft: 6 }}>
          <HeaderBackButton screenName={title} onPress={onBack ?? (() => navigation.goBack())} />
          {beside}
        </ScreenHeader>
        {children}
      </Layout>
    </AppSafeScreenView>
  );
}
