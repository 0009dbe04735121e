import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** Draws the list; the argument is for its refreshControl. */
  children: (control: ReactElement<RefreshControlProps> | undefined) => ReactElement;
}
