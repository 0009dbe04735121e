import type { StartupConfigDataModel } from '@/core/query/startupConfigModel';

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    StartUpActionModal: { transformedStartUpData: StartupConfigDataModel };
  }
}
