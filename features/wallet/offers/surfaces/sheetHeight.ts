import type { Offer } from '../offer';

export const calculateContentHeight = ({
  title,
  subtitle,
  image,
  timer,
}: Pick<Offer, 'title' | 'subtitle' | 'image' | 'timer'>) =>
  (title ? 285 : 240) + (subtitle ? 20 : 0) + (image ? 130 : 0) + (timer?.enabled ? 60 : 0);
