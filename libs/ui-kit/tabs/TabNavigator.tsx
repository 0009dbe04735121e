import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { TabBar } from './TabBar';
import type { TabDefinition, TabLook } from './types';

export interface TabNavigatorHandle {
  /** Shows a tab that nobody has tapped, and answers whether another one was shown before. */
  show(index: number): boolean;
}

export interface TabNavigatorProps extends TabLook {
  ref?: Ref<TabNavigatorHandle>;
  tabs: TabDefinition[];
  initialIndex?: number;
  /** For taps only. */
  onTabChange?: (index: number) => void;
  /** Called once, after the first drawing. */
  onReady?: () => void;
}

/** Top tabs. A scene that was mounted once stays mounted while hidden, and keeps its state. */
export function TabNavigator({
  ref,
  tabs,
  initialIndex = 0,
  onTabChange,
  onReady,
  ...look
}: TabNavigatorProps) {
  const [activeIndex, setActiveIndex] = useState(initialIndex);
  const [mounted, setMounted] = useState(
    () => new Set([initialIndex, ...tabs.flatMap((tab, index) => (tab.lazy ? [] : [index]))]),
  );

  const hasReportedReady = useRef(false);
  useEffect(() => {
    if (!onReady || hasReportedReady.current) return;
    hasReportedReady.current = true;
    onReady();
  }, [onReady]);

  function show(index: number) {
    if (index === activeIndex) return false;
    setMounted(new Set(mounted).add(index));
    setActiveIndex(index);
    return true;
  }
  useImperativeHandle(ref, () => ({ show }));

  const select = (index: number) => {
    if (show(index)) onTabChange?.(index);
  };

  return (
    <View style={[navigatorStyles.fill, look.styles?.container]}>
      <TabBar tabs={tabs} activeIndex={activeIndex} onSelect={select} {...look} />
      <View style={navigatorStyles.fill}>
        {tabs.map((tab, index) => {
          if (!mounted.has(index)) return null;
          const isActive = index === activeIndex;
          return (
            <View
              key={tab.key}
              role="tabpanel"
              aria-hidden={!isActive}
              style={[navigatorStyles.fill, look.styles?.scene, !isActive && navigatorStyles.hidden]}
            >
              {tab.renderScene({ isActive })}
            </View>
          );
        })}
      </View>
    </View>
  );
}

const navigatorStyles = StyleSheet.create({
  fill: { flex: 1 },
  // Takes no room but keeps its size: without one, a list would measure itself as empty and forget its place.
  hidden: {
    ...StyleSheet.absoluteFill,
    opacity: 0,
    pointerEvents: 'none',
    ...Platform.select({ web: { visibility: 'hidden' } as ViewStyle }),
  },
});
