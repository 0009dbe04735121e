import { mutationOptions } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { isRefusal } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { pathSegment } from '@/core/http/pathSegment';
import { numberOf } from '@/core/utils/values';
import { files } from '@/platform/kits/files';
import type { PickedFile } from '@/platform/kits/pickers/contract';
import type { SupportFormState } from '../form/useSupportForm';
import type { Id, SupportEntity } from '../types';
import { reloadTicketTimelines } from './timeline';

const IMAGE_TYPES: Partial<Record<string, string>> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
  bmp: 'image/bmp',
};

/** A phone encodes a photo anew, so its address knows better than its record. Browsers' addresses have no ending. */
const typeOf = ({ uri, mimeType }: PickedFile) =>
  IMAGE_TYPES[uri.split('.').at(-1)!.toLowerCase()] ?? mimeType ?? 'image/jpeg';

async function attachImages(form: FormData, part: string, images: PickedFile[]) {
  for (const [index, image] of images.entries())
    await files.attach(form, part, { uri: image.uri, name: `image_${index}.jpg`, type: typeOf(image) });
}

const post = (path: string, form?: FormData) =>
  apiClient.post<unknown>(
    `/help-and-support/tickets/${path}`,
    form,
    form && { headers: { 'Content-Type': 'multipart/form-data' } },
  );

interface Complaint {
  formState: SupportFormState;
  preferredLanguages: number[];
  entity: SupportEntity | undefined;
  /** The help issue that the person came from. */
  issueId: Id | null | undefined;
}

async function createSupportFormData({ formState, preferredLanguages, entity, issueId }: Complaint) {
  const form = new FormData();
  form.append('description', formState.issueDescription);
  for (const id of preferredLanguages) form.append('languages', JSON.stringify(id));
  form.append('is_call_opted_in', String(formState.isCheckBoxSelected));
  form.append('type', JSON.stringify(entity?.configType ?? 0));
  await attachImages(form, 'files', formState.selectedImages);
  if (entity?.entityId) form.append('reference_entity_id', String(entity.entityId));
  if (entity?.entityType) form.append('reference_entity_type', entity.entityType);
  // A link brings a number as a text, which would arrive in quotes.
  if (issueId != null) form.append('issues', JSON.stringify(numberOf(issueId) ?? issueId));
  return form;
}

export const issueCreationMutation = mutationOptions({
  mutationFn: async (complaint: Complaint) => post('', await createSupportFormData(complaint)),
});

interface TicketAnswer {
  ticketId: Id;
  formState: SupportFormState;
}

/** A refusal changes nothing, but tells that the ticket has changed: by support, or by a try whose answer was lost. */
const onSettled = (_: unknown, error: unknown) => {
  if (!error || isRefusal(error)) reloadTicketTimelines();
};

const answerMutation = (action: 'reply' | 'reopen') =>
  mutationOptions({
    async mutationFn({ ticketId, formState: { issueDescription, selectedImages } }: TicketAnswer) {
      const form = new FormData();
      if (issueDescription) form.append('description', issueDescription);
      await attachImages(form, 'attachments', selectedImages);
      // Android sends no form without parts.
      const isEmpty = !issueDescription && selectedImages.length === 0;
      return post(`${pathSegment(ticketId)}/${action}/`, isEmpty ? undefined : form);
    },
    onSettled,
  });

export const ticketReplyMutation = answerMutation('reply');
export const ticketReopenMutation = { mutationKey: [QueryKeys.TicketReopen], ...answerMutation('reopen') };

export const ticketResolveMutation = mutationOptions({
  mutationKey: [QueryKeys.TicketResolve],
  mutationFn: (ticketId: Id) => post(`${pathSegment(ticketId)}/resolve/`),
  onSettled,
});
