import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { colors } from '@/constants/colors';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import type { LoginStackParams } from './loginRoutes';
import MobileInputScreen from './MobileInputScreen';
import OtpVerificationScreen from './OtpVerificationScreen';

const Stack = createNativeStackNavigator<LoginStackParams>();

export default function LoginNavigator({ route }: ScreenProps<'LoginScreen'>) {
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colors.layout_color } }}
    >
      <Stack.Screen name="MobileInputScreen" component={MobileInputScreen} initialParams={route.params} />
      <Stack.Screen name="OtpVerificationScreen" component={OtpVerificationScreen} />
    </Stack.Navigator>
  );
}
