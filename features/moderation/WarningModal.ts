import type { ComponentType } from 'react';
import { lazyScreen } from '@/ui/lazyScreen';
import type { WarningModalProps } from './WarningCard';

/** The home and the Chat tab are ready to show a warning, but few people ever get one. */
export const WarningModal: ComponentType<WarningModalProps> = lazyScreen(() => import('./WarningCard'));
