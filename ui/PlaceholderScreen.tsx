import { useNavigation, useRoute } from '@react-navigation/native';
import { Layout } from './Layout';
import { StatusMessage } from './StatusMessage';

/** Stands in for every screen that isn't built yet, and says which one it is. */
export default function PlaceholderScreen() {
  const navigation = useNavigation();
  const { name } = useRoute();
  const isPushed = (navigation.getState()?.index ?? 0) > 0;
  return (
    <Layout>
      <StatusMessage
        icon="Wrench"
        title={name}
        detail="This screen isn't built yet."
        action={isPushed ? { title: 'Go back', onPress: () => navigation.goBack() } : undefined}
      />
    </Layout>
  );
}
