import { queryOptions, useQuery } from '@tanstack/react-query';
import type { CodeOf, FormSourceType } from '@/constants/enums';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { listOf, numberOf, textOf } from '@/core/utils/values';
import type { Id } from '../types';

/** One field of a form that the server defines. */
export interface SupportFormField {
  label: string | null;
  orderId: number;
  /** A code of `CustomerSupportFieldType`. */
  fieldType: number | null;
  config: {
    character_limit?: number;
    file_limit?: number;
    /** In megabytes. */
    file_size_limit?: number;
  };
  isVisible: boolean;
  isRequired: boolean;
  /** What the field starts with. */
  value: unknown;
}

type RawField = Partial<
  Record<'label' | 'order_id' | 'config' | 'field_type' | 'is_visible' | 'is_required' | 'value', unknown>
>;

function transformConfig(raw: unknown): SupportFormField['config'] {
  const { character_limit, file_limit, file_size_limit } = (raw ?? {}) as Record<string, unknown>;
  return {
    character_limit: numberOf(character_limit),
    file_limit: numberOf(file_limit),
    file_size_limit: numberOf(file_size_limit),
  };
}

function transformDynamicFormResponse(body: unknown): SupportFormField[] {
  // Without fields, a form could be sent empty.
  if (body && !Array.isArray(body)) throw new Error('The form is no list');
  return listOf<RawField>(body).map((raw) => ({
    label: textOf(raw.label),
    orderId: numberOf(raw.order_id) ?? 0,
    fieldType: numberOf(raw.field_type) ?? null,
    config: transformConfig(raw.config),
    isVisible: (raw.is_visible ?? true) === true,
    isRequired: raw.is_required === true,
    value: raw.value ?? null,
  }));
}

interface FormVariables {
  /** None for a new ticket. */
  ticket_id?: Id;
  source: CodeOf<typeof FormSourceType>;
}

const dynamicFormQuery = (variables: FormVariables) =>
  queryOptions({
    queryKey: [QueryKeys.DynamicForm, variables],
    async queryFn() {
      const { data: raw } = await apiClient.get<unknown>('/help-and-support/v2/form/', { params: variables });
      return { raw, transformed: transformDynamicFormResponse(raw) };
    },
  });

interface Loading {
  enabled: boolean;
  /** 0 forgets the fields with their form, as support may ask for others by the next time. */
  gcTime?: 0;
}

/** The fields that the server wants filled in for this purpose. Later loads leave them in place: somebody may be writing. */
export function useDynamicForm(variables: FormVariables, loading: Loading) {
  const query = useQuery({ ...dynamicFormQuery(variables), ...loading });
  return { fields: query.data?.transformed, query };
}
