import { useEffect, type PropsWithChildren } from 'react';
import { StatusBar, View, type StatusBarStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/constants/colors';

interface AppSafeScreenViewProps extends PropsWithChildren {
  configuration?: {
    statusTopColor?: string;
    statusBottomColor?: string;
    hideTopBar?: boolean;
    hideBottomBar?: boolean;
    statusBarStyle?: StatusBarStyle;
  };
}

/** Keeps its children clear of the system's bars, with a coloured strip behind each. */
export function AppSafeScreenView({ children, configuration = {} }: AppSafeScreenViewProps) {
  const {
    statusTopColor = colors.base.black,
    statusBottomColor = colors.base.black,
    hideTopBar = false,
    hideBottomBar = false,
    statusBarStyle = 'light-content',
  } = configuration;
  const insets = useSafeAreaInsets();

  useEffect(() => {
    StatusBar.setBarStyle(statusBarStyle);
  }, [statusBarStyle]);

  return (
    <View style={{ flex: 1 }}>
      {!hideTopBar && <View style={{ height: insets.top, backgroundColor: statusTopColor }} />}
      {children}
      {!hideBottomBar && <View style={{ height: insets.bottom, backgroundColor: statusBottomColor }} />}
    </View>
  );
}
