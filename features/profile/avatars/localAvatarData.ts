import { getEnvVars } from '@/core/env';
import type { AvatarEntry, AvatarsPage } from './catalogue';

/** The addresses are what gets saved, for others to see; this phone draws the picture that it carries. */
function avatar(gender: 'male' | 'female', id: number, name: string, bundledPicture: number): AvatarEntry {
  const address = `${getEnvVars().IMAGE_HOST_URL}avatars/${gender}-${id}`;
  return {
    id,
    name,
    gender: gender === 'male' ? 0 : 1,
    image: `${address}.png`,
    thumb_url: `${address}.webp`,
    bundledPicture,
  };
}

/** Its totals are the server's: the lists here are shorter. Shown while the server has given no page. */
export const localAvatarData = {
  total_male_avatars: 4,
  total_female_avatars: 20,
  page_size: 10,
  avatars: {
    Male: [
      avatar('male', 0, 'Man with oval shaped face', require('@/assets/images/avatars/male-0.png')),
      avatar('male', 8, 'Man with diomand shaped face', require('@/assets/images/avatars/male-8.png')),
      avatar('male', 5, 'Man with squared shaped face', require('@/assets/images/avatars/male-5.png')),
      avatar('male', 4, 'Man with round shaped face', require('@/assets/images/avatars/male-4.png')),
    ],
    Female: [
      avatar('female', 27, 'Cute', require('@/assets/images/avatars/female-27.png')),
      avatar('female', 26, 'Cute Asian Indian Lady', require('@/assets/images/avatars/female-26.png')),
      avatar('female', 25, 'Smiling Indian Lady Shoulder', require('@/assets/images/avatars/female-25.png')),
      avatar('female', 24, 'Smiling Indian Lady Long Stra', require('@/assets/images/avatars/female-24.png')),
      avatar('female', 23, 'Sm 1', require('@/assets/images/avatars/female-23.png')),
      avatar('female', 22, 'Sm - 2', require('@/assets/images/avatars/female-22.png')),
      avatar('female', 21, 'Sm - 1', require('@/assets/images/avatars/female-21.png')),
      avatar('female', 20, 'Sm', require('@/assets/images/avatars/female-20.png')),
      avatar('female', 19, 'Smiling Indian', require('@/assets/images/avatars/female-19.png')),
      avatar('female', 18, 'Smiling Indian Lady - 1', require('@/assets/images/avatars/female-18.png')),
    ],
  },
} satisfies AvatarsPage;
