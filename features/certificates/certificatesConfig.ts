import { apiClient } from '@/core/http/apiClient';
import { createMivoConfig } from '@/libs/experts-certificates/config';

/** How the certificates library reaches our server. A delete may be answered with nothing, a read may not. */
export const certificatesConfig = createMivoConfig((request) =>
  apiClient({ ...request, expectsRecord: request.method === 'get' }),
);
