import { GENDER } from '@/constants/enums';
import { listOf } from '@/core/utils/values';

type AvatarGender = (typeof GENDER)[number]['name'];

export interface AvatarEntry {
  /** 0 is an id like any other. */
  id: number;
  image: string;
  thumb_url: string;
  name: string;
  /** A code of `GENDER`. */
  gender: number;
  /** Built-in avatars only: their picture in the bundle, which shows without a network. */
  bundledPicture?: number;
}

/** One page of the catalogue. It holds up to `page_size` avatars of each gender. */
export interface AvatarsPage {
  total_male_avatars?: number;
  total_female_avatars?: number;
  page_size?: number;
  selected_avatar?: AvatarEntry | null;
  avatars?: Partial<Record<AvatarGender, AvatarEntry[]>>;
}

export type StoredAvatarsPage = Omit<AvatarsPage, 'selected_avatar'> & {
  selectedAvatar?: AvatarEntry | null;
};

/** On page 1 the person's own avatar is put in front, where the carousel starts. It also stays at its own place. */
export function toStoredPage(answer: AvatarsPage, pageNumber: number): StoredAvatarsPage {
  const { selected_avatar: selectedAvatar, avatars, ...rest } = answer;
  const lists = Object.entries(avatars ?? {}).map(([gender, list]) => [gender, listOf(list)]);
  const page: StoredAvatarsPage = { ...rest, selectedAvatar, avatars: Object.fromEntries(lists) };
  if (pageNumber !== 1 || !selectedAvatar) return page;

  const gender = GENDER.find(({ id }) => id === selectedAvatar.gender)?.name ?? 'Male';
  const list = page.avatars?.[gender];
  return list ? { ...page, avatars: { ...page.avatars, [gender]: [selectedAvatar, ...list] } } : page;
}

export function nextPageNumber(last: StoredAvatarsPage, loaded: StoredAvatarsPage[]): number | undefined {
  if (!last.page_size) return undefined;
  const total = Math.max(last.total_male_avatars ?? 0, last.total_female_avatars ?? 0);
  return loaded.length < Math.ceil(total / last.page_size) ? loaded.length + 1 : undefined;
}
