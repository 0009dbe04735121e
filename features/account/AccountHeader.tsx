import { useNavigation } from '@react-navigation/native';
import { HeaderBackButton } from '@/ui/HeaderBackButton';
import { ScreenHeader } from '@/ui/ScreenHeader';

export function AccountHeader({ title, subtitle }: { title: string; subtitle?: string }) {
  const navigation = useNavigation();
  return (
    <ScreenHeader containerStyle={{ paddingHorizontal: 6 }}>
      <HeaderBackButton screenName={title} subtitle={subtitle} onPress={() => navigation.goBack()} />
    </ScreenHeader>
  );
}
