import type { ReactNode } from 'react';
import { Strings } from '@/constants/strings';
import { statusOf } from '@/core/errors';
import { Spinner } from './Spinner';
import { StatusMessage } from './StatusMessage';

interface LoadFailedProps {
  error: unknown;
  title?: string;
  onRetry: () => void;
}

/** Stands in the place of what couldn't be loaded. It is also loaded again by itself, at the next chance. */
export function LoadFailed({ error, title = 'Couldn’t load this', onRetry }: LoadFailedProps) {
  const isOffline = statusOf(error) === undefined;
  return (
    <StatusMessage
      icon={isOffline ? 'WifiSlash' : 'WarningCircle'}
      title={title}
      detail={isOffline ? Strings.CHECK_INTERNET_CONNECTION : Strings.SOMETHING_WENT_WRONG}
      action={{ title: Strings.TRY_AGAIN, onPress: onRetry }}
    />
  );
}

interface NoRowsProps extends Pick<LoadFailedProps, 'onRetry'> {
  isLoading: boolean;
  /** Of the last load, if it failed. */
  error: unknown;
  /** Says that there is nothing. Only an answer of the server can know that. */
  children: ReactNode;
}

/** Stands in a list's place while it has no rows. */
export function NoRows({ isLoading, error, onRetry, children }: NoRowsProps) {
  if (isLoading) return <Spinner />;
  return error ? <LoadFailed error={error} onRetry={onRetry} /> : children;
}
