import type { ComponentType } from 'react';
import { lazyScreen } from '@/ui/lazyScreen';
import type { WarningModalProps } from './WarningCard';

/** Loaded when there is a warning to show: few people ever get one. */
export const WarningModal: ComponentType<WarningModalProps> = lazyScreen(() => import('./WarningCard'));
