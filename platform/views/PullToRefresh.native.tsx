import { RefreshControl } from 'react-native';
import type { PullToRefreshProps } from './PullToRefresh.types';

export function PullToRefresh({ refreshing, onRefresh, children }: PullToRefreshProps) {
  return children(<RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor="white" />);
}
