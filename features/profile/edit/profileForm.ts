import { Status, type CodeOf } from '@/constants/enums';
import type { StoredUser } from '@/core/models/user';
import { withPlainPunctuation } from '@/core/utils/text';
import { areArraysEqual } from '@/core/utils/values';
import type { AvatarEntry } from '../avatars/catalogue';
import type { UserDetails } from '../../session/ownProfile';
import { maxInterestsOf, type ProfileConfig } from '../profileConfig';
import { isWellFormedUsername } from '../username/useUsernameField';

interface ProfileValues {
  name: string;
  description: string;
  interestIds: number[];
}

export interface ProfileForm extends ProfileValues {
  nameStatus: CodeOf<typeof Status>;
  /** Only if it is not the one that the person has. */
  newAvatar?: AvatarEntry;
}

export const valuesOf = (user: StoredUser | null): ProfileValues => ({
  name: String(user?.name ?? ''),
  description: String(user?.description ?? ''),
  interestIds: user?.interests?.map(({ id }) => id) ?? [],
});

/** What Update sends. A new name is part of it only once the server has found it free. */
export function changesOf(form: ProfileForm, stored: ProfileValues): UserDetails {
  const { name, nameStatus, description, interestIds, newAvatar } = form;
  return {
    ...(name !== stored.name && nameStatus === Status.SUCCESS && { name }),
    ...(description !== stored.description && { description: withPlainPunctuation(description) }),
    ...(!areArraysEqual(interestIds, stored.interestIds) && { interests: interestIds }),
    ...(newAvatar && { avatar_id: newAvatar.id, avatar_thumb_url: newAvatar.thumb_url }),
  };
}

export function mayBeSaved(
  form: ProfileForm,
  stored: ProfileValues,
  config: ProfileConfig | undefined,
  isHost: boolean,
): boolean {
  return (
    Object.keys(changesOf(form, stored)).length > 0 &&
    form.nameStatus !== Status.ERROR &&
    // A name that can't be edited can't be held to today's patterns.
    isWellFormedUsername(form.name, config?.isUsernameEditable ? config : undefined) &&
    form.interestIds.length >= 1 &&
    form.interestIds.length <= maxInterestsOf(config) &&
    (!isHost || form.description !== '')
  );
}
