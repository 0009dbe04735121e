import type { CodeOf, CustomerSupportScreenConfigType } from '@/constants/enums';

/** The lists turn the server's numbers into text. */
export type Id = string | number;

/** The session or payment that a complaint is about. */
export interface SupportEntity {
  entityId: Id | null;
  entityType: 'booking' | 'chatsession' | 'order' | 'tavunexpertpayout' | 'unknown';
  configType: CodeOf<typeof CustomerSupportScreenConfigType>;
}
