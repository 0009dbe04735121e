import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface TabDefinition {
  key: string;
  label: string;
  /** Mount the scene at its first visit rather than at the start. */
  lazy?: boolean;
  renderScene: (scene: { isActive: boolean }) => ReactNode;
  /** Something small before the label. */
  renderAccessory?: () => ReactNode;
}

export interface TabLook {
  styles?: Partial<
    Record<'container' | 'scene' | 'tabBar' | 'tabItem' | 'indicator', StyleProp<ViewStyle>> &
      Record<'activeLabel' | 'inactiveLabel', StyleProp<TextStyle>>
  >;
  activeLabelStyle?: StyleProp<TextStyle>;
  inactiveLabelStyle?: StyleProp<TextStyle>;
  /** How long the indicator slides. */
  animationDuration?: number;
}
